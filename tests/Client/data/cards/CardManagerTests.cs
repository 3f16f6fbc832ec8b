/*
 * Tests CardManager on real master tables: the constructor publishes them to a local server, lets
 * a game download them and waits until MasterDataManager has read them. Only then is the
 * CardManager copied from its template. The tests make single cards and shields from table rows,
 * then whole decks, which arrive through a callback.
 */
using Engine;
using Game.Cards;
using Game.Master;
using Game.Skills;
using Requests;
using Xunit;

namespace Client.Tests;

/// <summary>Cards, shields and decks that are made from master tables.</summary>
public sealed class CardManagerTests : IDisposable
{
    private readonly NewDevice device = new();
    private readonly LocalServer server = new(TimeProvider.System);
    private readonly SteppedStage stage = new();
    private readonly CardManager cards;

    public CardManagerTests()
    {
        Publisher.Publish(
            server.ContentFolder,
            1,
            Table("card", """
                {"card_id":10,"base_id":1,"hp":5,"attack_skill_id":1,"rest_skill_id":9,"move_skill_id":2,"skill_id_1":3},
                {"card_id":12,"base_id":1,"hp":6,"element_1":"Fire","rankup_element_level":2,"rankup_parameters":"15,0,0,-1,0","attack_skill_id":1},
                {"card_id":13,"rankup_element_level":2,"rankup_parameters":"15,0,0,0"},
                {"card_id":14,"rankup_element_level":2,"rankup_parameters":"15,0,0,0,many"}
                """),
            Table("shield", """{"shield_id":20,"life":3,"break_skill_id":3},{"shield_id":21,"life":1}"""),
            Table("skill", """{"skill_id":1,"skill_name":"A","skill_name_en":"a"},{"skill_id":2,"skill_name":"B"},{"skill_id":3,"skill_name":"C","skill_type":"Break","skill_script":"t8/f(0)"}"""),
            Table("card_voice", """{"voice_id":7,"card_id":10,"summon":"hello"}"""),
            new("tex_cards", "") { Pictures = ["10"] },
            new("tex_shields", "") { Pictures = ["99999"] });
        // The tables must be published before this, since the game fetches its content from the
        // server here.
        new BundleGame(server.Game.ApiAddress).StartWhole(stage);
        var tables = new SceneObject("Tables").AddComponent<MasterDataManager>();
        tables.Initialize();
        // Reading the tables takes several steps of the stage, and cards can be made only from
        // tables that are ready.
        stage.Await(() => tables.IsInitialized);
        cards = new GameTemplates().Get<SceneObject>("CardManagers").Copy().GetComponent<CardManager>()!;
    }

    /// <summary>
    /// Goes against the order of creation, so the stage stops before the server and device it works
    /// with.
    /// </summary>
    public void Dispose()
    {
        stage.Dispose();
        server.Dispose();
        device.Dispose();
    }

    [Fact]
    public void ACardHasItsSkillsInTheOrderOfTheirSlots()
    {
        var texts = new TextSource("test");
        // Import returns null when it has nothing to complain of.
        Assert.Null(texts.Import("Common", "key,ja,en\ncommon_9,炎\ncommon_164,レベル\nrankup_condition,【{0}の{1}{2}以上】,From {0} {2}\nrankup_value,[{0}+{1}],\", {1:+0;-0} {0}\"\ncommon_48,HP\ncommon_52,AGI", true));
        Localization.AddSource(texts);
        using var log = new LogLines();
        var skills = cards.CreateMasterCard(10)!.Skills;
        // Rest skill 9 has no row in the skill table. Its slot stays, as null, so that the later
        // skills keep their places, and the gap is logged.
        Assert.Equal(["Attack Basic A", "-", "Move Basic B", "Skill1 Special C"], skills.Select(skill => skill is null ? "-" : $"{skill.IndexName} {skill.Category} {skill.Name}"));
        Assert.Equal("[SkillManager]: スキルID：9 はマスタデータベースに見つけられません", log.Take());

        skills = cards.CreateMasterCard(12)!.Skills;
        var rankup = skills[0]!;
        // The rank-up comes before the attack skill and has id 0, as no table row stands behind
        // it. Of "15,0,0,-1,0" only the values that are not zero are described: 15 as HP and -1 as
        // AGI.
        Assert.Equal((SkillIndexName.Rankup, 0, "【炎のレベル2以上】[HP+15][AGI+-1]"), (rankup.IndexName, rankup.Id, rankup.Description));
        // The player may change the language while decks are there.
        Localization.CurrentLanguageCode = "en";
        // The skills are the same objects as before, so their texts must be looked up when read
        // and not stored when the card is made.
        Assert.Equal(("From 炎 2, +15 HP, -1 AGI", "a"), (rankup.Description, skills[1]!.Name));
        // Card 13 gives four parameters where five are needed, and 14 has one that is no number.
        // Both lose the rank-up but are still made.
        Assert.Empty(cards.CreateMasterCard(13)!.Skills);
        Assert.Empty(cards.CreateMasterCard(14)!.Skills);
        Assert.Null(cards.CreateMasterCard(11));

        Assert.Equal("hello", cards.CreateMasterCard(10)!.Voice!.Summon);
        // A card without a voice row still has a Voice, whose lines are null.
        Assert.Null(cards.CreateMasterCard(12)!.Voice!.Summon);
        Assert.Equal((true, true), (cards.CreateMasterShield(20)!.HasSkillType(SkillType.Break), new UICardData(cards.CreateMasterShield(20)!).HasSkillType(SkillType.Break)));
        // Shield 21 has no break skill, which leaves one empty slot and not an empty list.
        Assert.Equal([null], new UICardData(cards.CreateMasterShield(21)!).Skills);
    }

    [Fact]
    public void ADeckLeavesGapsForCardsThatNobodyKnows()
    {
        Deck? catalogue = null;
        cards.LoadCards("mika", [10, 999999, 12], [21, 22, 20], deck => catalogue = deck);
        stage.Await(() => catalogue is not null);
        // Number 999999 is unknown and leaves slot 1 empty, so card 12 keeps index 2, its place in
        // the list asked for. Shield 22 does the same below.
        Assert.Equal([(10, 0), (12, 2)], catalogue!.GetCardsExceptNull().Select(card => (card.MasterId, card.Index)));
        Assert.Equal([(21, 0, 1), (20, 2, 3)], catalogue.GetShieldsExceptNull().Select(shield => (shield.MasterShieldId, shield.Index, shield.Life.Value)));

        Deck? fighting = null;
        // The record's Index of 5 is not kept: the only card of the deck gets index 0. Its HP
        // comes from the Turn status, not from the table's 6.
        var card = new CardRequestData(1, 12) { Index = 5, Condition = CardCondition.Cemetery, Status = new CardStatus { Turn = new CardStatusData { Hp = 2 } } };
        cards.LoadPlayerDeck("mika", 3, false, [card], [new ShieldData { MasterShieldId = 20, Life = 2, Index = 4 }], deck => fighting = deck);
        Assert.Null(fighting);
        // The deck is handed over only when the stage moves on, never inside the call.
        stage.Jump(0);
        Assert.Equal((2, 0, CardCondition.Cemetery), (fighting!.Cards[0]!.Hp, fighting.Cards[0]!.Index, fighting.Cards[0]!.Condition));
        // Life comes from the record and MaxLife from the table.
        Assert.Equal((2, 3, 0), (fighting.Shields[0]!.Life.Value, fighting.Shields[0]!.MaxLife, fighting.Shields[0]!.Index));
    }

    /// <summary>
    /// In a raw string with two dollar signs only double braces insert a value, so the single ones
    /// are the JSON's own.
    /// </summary>
    private static MadeBundle Table(string name, string rows) => new(name, $$"""{"data":[{{rows}}]}""") { Source = "master", Asset = "_" + name };
}
