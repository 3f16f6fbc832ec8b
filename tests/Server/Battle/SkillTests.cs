/*
 * Runs skills, written as short scripts or taken from the shipped catalogue, on a small fixed
 * board and compares the board before and after. Play sets the board up, takes a first Measure,
 * runs the skill through Targeting and SkillPlay, measures again and puts the differences into one
 * sorted line of text. The theory compares that line with the expected one, so an unwanted change
 * to a measured value fails just as a missing one does.
 */
using System.Text.Json;
using System.Text.RegularExpressions;
using Server.Battle.Rules;
using Server.Battle.Scripts;
using Xunit;

namespace Server.Tests;

/// <summary>Skills on one board. The owner stands on 5 with range 2, its allies on 2 and 9, the enemies on 1, 2 and 8; all have 50 of 100 HP, 30 AT and 10 DF.</summary>
public sealed class SkillTests
{
    private readonly Position at = new();

    /// <summary>
    /// The texts give what really changed, not what the script asks for. Hitting for 20 costs 15 HP
    /// against 10 DF; where -30 has first taken the DF, shown as -10 since only 10 were there, the
    /// same 20 costs 20. Healing 70 at 50 of 100 HP shows +50.
    /// </summary>
    [Theory]
    [InlineData("t1/f(1,1)/e1/at+10", "enemy 2 HP -35")]
    [InlineData("t1/f(1,2)/e1102/at-4", "enemy 8 HP -26")]
    [InlineData("t1/f(1,3)/e1/20", "enemy 1 HP -15, enemy 2 HP -15")]
    [InlineData("t1/f(1,9)/e12/-30;t1/f(1,9)/e1/20", "enemy 1 DF -10, enemy 1 HP -20, enemy 2 DF -10, enemy 2 HP -20, enemy 8 DF -10, enemy 8 HP -20")]
    [InlineData("t1/f(0,0)/e1101/70", "ally 5 HP +50")]
    [InlineData("t1/f(0,7)/e14/9", "ally 2 range +4")]
    [InlineData("t1/f(0,9,7)/e10/6", "ally 9 AT +6")]
    [InlineData("t1/f(0,0)/e15/20", "ally 5 HP +20, ally 5 max +20")]
    [InlineData("t1/f(1,3)/e13/-2", "enemy 1 AGI -1, enemy 2 AGI -1")]
    [InlineData("t1/f(0,0)/e30", "ally 5 gone, ally 8 new")]
    [InlineData("t1/f(1,2)/e40", "enemy 8 gone, enemy hand +1")]
    [InlineData("t2/f(1,5)/e41/2", "enemy cemetery +2, enemy hand -2")]
    [InlineData("t4/f(1)/e52/9;t4/f(0)/e51/3", "ally SP +3, enemy SP -6")]
    [InlineData("t4/f(0)/e53/9", "ally fire +7")]
    [InlineData("t1/f(0,8)/e201/3", "ally 1 new, ally cemetery -1")]
    public void A_script_changes_what_it_names_and_nothing_else(string script, string changes) => Assert.Equal(changes, Play(Position.Skill(script)));

    [Fact]
    public void A_recall_passes_over_spells_legends_and_higher_levels()
    {
        Play(Position.Skill("t1/f(0,8)/e201/3"));
        // Only the level 3 card in the cemetery was given the 77, so it tells which card came back
        // to tile 1.
        Assert.Equal(new Values(77, 0, 0, 0, 0), at.Own[1].Card.Values);
    }

    [Fact]
    public void Every_real_skill_can_do_something_and_both_its_texts_name_its_numbers()
    {
        var skills = Shipped.Catalogue.Cards.Values.SelectMany(card => card.Skills).Concat(Shipped.Catalogue.Shields.Values.Select(shield => shield.Skill!)).DistinctBy(skill => skill.Id);
        var rows = Shipped.Tables.Read<JsonElement>("skill").ToDictionary(row => row.GetProperty("skill_id").GetInt32());
        foreach (var skill in skills)
        {
            Assert.True(Play(skill) != "", $"{skill.Name} does nothing");
            foreach (var key in (string[])["skill_description", "skill_description_en"])
            {
                // A number directly before 体 is left out; forbidding a digit there too keeps 12体
                // from matching as 1. The rest must be the clause amounts other than 0, in order
                // and without sign.
                var numbers = Regex.Matches(rows[skill.Id].GetProperty(key).GetString()!, @"\d+(?![\d体])").Select(number => int.Parse(number.Value));
                Assert.Equal(skill.Clauses.Select(clause => Math.Abs(clause.Amount)).Where(amount => amount != 0), numbers);
            }
        }
    }

    /// <summary>
    /// The last word of each key names the value and the words before it its holder; Play cuts keys
    /// at that last space.
    /// </summary>
    private static Dictionary<string, int> Measure(BattleState state)
    {
        var values = new Dictionary<string, int>();
        foreach (var (name, side) in new[] { ("ally", state[0]), ("enemy", state[1]) })
        {
            foreach (var (key, value) in new[] { ("SP", side.Sp), ("life", side.Life), ("hand", side.HandCount), ("cemetery", side.Cemetery.Count()), ("fire", side.Elements.Fire) })
                values[$"{name} {key}"] = value;
            foreach (var tile in side.Taken)
            {
                var unit = side[tile];
                foreach (var (key, value) in new[] { ("HP", unit.Hp), ("max", unit.MaxHp), ("AT", unit.At), ("DF", unit.Df), ("AGI", unit.Agi), ("range", unit.Range) })
                    values[$"{name} {tile} {key}"] = value;
            }
        }

        return values;
    }

    /// <summary>Where there is a choice, the highest tile is chosen.</summary>
    private string Play(Skill skill)
    {
        var plain = at.Unit(change: card => card with { Tribe = 1 });
        UnitSetup On(int tile, int card) => new(tile, card, Hp: 50, Df: 10);
        int[] cemetery =
        [
            plain, at.Unit(change: card => card with { Level = 3, Values = new(77, 0, 0, 0, 0) }),
            at.Spell("t4/f(0)/e51/1"), at.Unit(change: card => card with { IsLegendary = true }), at.Unit(change: card => card with { Level = 4 }),
        ];
        at.Place(
            new() { Field = [On(5, plain) with { Range = 2 }, On(2, plain), On(9, at.Unit(change: card => card with { Tribe = 7 }))], Cemetery = cemetery, Elements = new(Light: 1, Fire: 2) },
            new() { Cards = [plain, plain, plain], Field = [On(1, at.Unit(change: card => card with { Tribe = 6 })), On(2, plain), On(8, plain)] });

        var before = Measure(at.State);
        // Without a cost, an SP change in the result is the skill's own doing.
        var use = new SkillUse(0, 0, skill with { Cost = 0 }, Attacker: 3);
        var options = new Targeting(at.State, use).Options;
        new SkillPlay(at.State, use, null).Run(options.IsEmpty ? options : Tiles.Only(options[options.Count - 1]));
        var after = Measure(at.State);

        // A key found in only one of the two measurements belongs to a tile that was emptied or
        // filled. Its last word is cut off, so the six values of one unit turn into the same text
        // and Distinct leaves one, such as "ally 5 gone".
        var changes = before.Keys.Union(after.Keys).Select(key => (before.TryGetValue(key, out var old), after.TryGetValue(key, out var now)) switch
        {
            (true, true) => now == old ? null : $"{key} {now - old:+0;-0}",
            (var wasThere, _) => key[..key.LastIndexOf(' ')] + (wasThere ? " gone" : " new"),
        });
        return string.Join(", ", changes.OfType<string>().Distinct().Order(StringComparer.Ordinal));
    }
}
