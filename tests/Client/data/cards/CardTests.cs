/*
 * Tests Card apart from any deck: how status keys and battle records set its values, how its
 * skills are found, how lists of cards are sorted and when its voice is heard. Cards are built
 * directly from MasterCardData, so no tables are loaded. Only the voice test needs a stage, and it
 * reads what was played from the log.
 */
using Engine;
using Game.Battle;
using Game.Cards;
using Game.Master;
using Game.Skills;
using Requests;
using Xunit;

namespace Client.Tests;

public class CardTests
{
    /// <summary>
    /// Shared by the tests, which change only the cards made from it.
    /// </summary>
    private static readonly MasterCardData master = new(new MasterCardData.Data { id = 100, baseId = 10, level = 3, hp = 10, atk = 4, attackSkillId = 5 });

    /// <summary>
    /// HP may exceed the maximum, but a lower maximum pulls HP down with it and a higher one does
    /// not raise it. Keys are matched by exact case: "max_hp" is unknown and ignored, like
    /// "has_rank_up", whatever its value.
    /// </summary>
    [Theory]
    [InlineData("hp", 12, "12/10")]
    [InlineData("hp", 0, "0/10 dead")]
    [InlineData("max_Hp", 3, "3/3")]
    [InlineData("max_Hp", 18, "10/18")]
    [InlineData("max_Hp", 0, "0/0 dead")]
    [InlineData("max_hp", 3, "10/10")]
    [InlineData("hp", true, "error")]
    [InlineData("hp", null, "error")]
    [InlineData("is_lock", 1, "error")]
    [InlineData("condition", 4, "error")]
    [InlineData("is_lock", true, "10/10 locked")]
    [InlineData("has_rank_up", "whatever", "10/10")]
    public void AStatusKeyChangesItsValue(string key, object? value, string outcome)
    {
        var card = new Card(master);
        string Tell() => $"{card.Hp}/{card.MaxHp}{(card.IsDead() ? " dead" : "")}{(card.IsLock ? " locked" : "")}";
        if (outcome == "error")
        {
            // A null fails with the same exception as a wrong type, and a plain number is not
            // accepted as a condition. The card must be unchanged after the failure.
            Assert.Throws<InvalidCastException>(() => card.SetCardData(key, value));
            outcome = "10/10";
        }
        else
        {
            card.SetCardData(key, value);
        }

        Assert.Equal(outcome, Tell());
    }

    [Fact]
    public void ACardOfABattleGoesBackToItsStart()
    {
        var record = new CardRequestData(10, 100)
        {
            UserId = 7,
            Index = 24,
            Condition = CardCondition.BattleArea,
            Status = new CardStatus { Start = new CardStatusData { IsInvalidSkill = true, Hp = 10 }, Turn = new CardStatusData { Hp = 2, MaxHp = 9, Level = 5, IsAwake = true, IsRankUp = true } },
        };
        var card = new Card(master, CardInstanceData.FromRequestData(record, "mika"), [], false);
        // Where the record has a Turn status, its values count and not those of Start.
        Assert.Equal(("mika", 7, 24, 2, 9, true, false), (card.PlayerOpenId, card.PlayerBattleId, card.Index, card.Hp, card.MaxHp, card.IsAwake, card.IsInvalidSkill));

        card.ResetParameter();
        // IsInvalidSkill, which only Start sets, comes back, and level 3 is the master's again.
        // The condition is not part of the reset.
        Assert.Equal((CardCondition.BattleArea, 10, 10, 3, false, true, false), (card.Condition, card.Hp, card.MaxHp, card.Level, card.IsAwake, card.IsInvalidSkill, card.IsRankedUp));

        // A record that lacks its status still makes a card.
        record.Status = null;
        // Without a status there is no HP, so the card counts as dead.
        Assert.True(new Card(master, CardInstanceData.FromRequestData(record, "mika"), [], false).IsDead());
    }

    [Fact]
    public void SkillsAreFoundByWhatTheyAre()
    {
        Skill?[] skills =
        [
            Make(0, SkillCategory.Special, SkillIndexName.Rankup, null), Make(5, SkillCategory.Basic, SkillIndexName.Attack, "t5/f(1;1)/e1/at"), null,
            Make(7, SkillCategory.Special, SkillIndexName.Skill1, "t1/f(5)/e10/6"), Make(9, SkillCategory.Basic, SkillIndexName.ShieldBreak, new string('a', 40)),
        ];
        var card = new Card(master, null, skills, false);
        // The result follows the ids asked for, with repeats, and leaves out 8, which no skill
        // has. The null slot must not disturb the search.
        Assert.Equal([5, 9, 5], card.GetSkillsById([5, 8, 9, 5]).Select(skill => skill.Id));
        Assert.Equal([0, 7], card.GetSkillByCategory(SkillCategory.Special).Select(skill => skill.Id));
        // True keeps only the break skill; false filters nothing.
        Assert.Equal([9], card.FilterBreakSkill(card.GetSkillsById([5, 9]), true).Select(skill => skill.Id));
        Assert.Equal([5, 9], card.FilterBreakSkill(card.GetSkillsById([5, 9]), false).Select(skill => skill.Id));

        // The pattern is a regular expression run on the skill scripts. "/e1/" occurs only in
        // skill 5, the basic attack, which is searched only when the flag is true.
        Assert.Equal((true, false, true), (card.HasSkillEffect(@"/e10\b", false), card.HasSkillEffect("/e1/", false), card.HasSkillEffect("/e1/", true)));
        // A pattern that cannot be parsed counts as not found and throws nothing.
        Assert.False(card.HasSkillEffect("(", true));
        // Nested repeats over forty times "a" without a "b" would backtrack almost without end, so
        // the search has to give up and return false.
        Assert.False(card.HasSkillEffect("^(a+)+b", true));
    }

    /// <summary>
    /// Cards 10 and 3 both have attack 5: descending puts 3 first, ascending 10. Rates are compared
    /// with their fractions, 4.25 before 4. No card sets its HP, so LP leaves the order as given.
    /// </summary>
    [Theory]
    [InlineData(SortCategory.Attack, SortOrder.Desc, "11 3 10 12")]
    [InlineData(SortCategory.Attack, SortOrder.Asc, "12 10 3 11")]
    [InlineData(SortCategory.MasterID, SortOrder.Asc, "3 10 11 12")]
    [InlineData(SortCategory.RateAverage, SortOrder.Desc, "12 10 11 3")]
    [InlineData(SortCategory.LP, SortOrder.Asc, "10 11 3 12")]
    public void CardsAreSortedByAValueThenByNumber(SortCategory category, SortOrder order, string expected)
    {
        List<ICard> cards = [.. new (int Id, int Atk, float Rate)[] { (10, 5, 4.25f), (11, 7, 4), (3, 5, 1), (12, 1, 4.5f) }
            .Select(card => new Card(new MasterCardData(new MasterCardData.Data { id = card.Id, atk = card.Atk })) { RateAverage = card.Rate })];
        var before = cards.ToList();
        Assert.Equal(expected, string.Join(' ', CardSortUtil.SortCard(cards, category, order).Select(card => card.MasterId)));
        // SortCard must not reorder the list it is given.
        Assert.Equal(before, cards);
    }

    [Fact]
    public void ACardDoesNotRepeatItselfInABattle()
    {
        using var stage = new SteppedStage();
        using var log = new LogLines();
        var (first, second) = (Speaker(1), Speaker(2));
        void Attack(CardVoice voice) => voice.PlayBySkill(SkillIndexName.Attack);
        Attack(first);
        Attack(first);
        // Outside a battle the same line may be repeated at once.
        Assert.Equal("1 1", Heard());

        new SceneObject("Battle").AddComponent<BattleManager>();
        Attack(first);
        Attack(first);
        // In a battle the first card's second attack in a row stays silent. Once the other card
        // has spoken, the first is heard again, hence "1 2 1".
        Attack(second);
        Attack(first);
        first.PlayBySkill(SkillIndexName.Rankup);
        Attack(first);
        first.PlayOneShot(CardVoiceType.Attack, false);
        first.Play((CardVoiceType)12);
        Assert.Equal("1 2 1 1 1", Heard());

        // Takes the last character of each logged line, which is the speaker as long as ids have
        // one digit.
        string Heard() => string.Join(' ', log.Take().Split('\n').Where(line => line.StartsWith("play voice", StringComparison.Ordinal)).Select(line => line[^1]));
        // Only the attack line is set, and it is named after the id so that the log tells the
        // speakers apart.
        static CardVoice Speaker(int id) => new(CardVoiceData.FromMasterData(new MasterCardVoiceData(new MasterCardVoiceData.Data { id = id, attackSkill = $"{id}" })));
    }

    private static Skill Make(int id, SkillCategory category, SkillIndexName slot, string? script) => new(new SkillData(id, "", "", SkillType.Action, 0, script), category, slot);
}
