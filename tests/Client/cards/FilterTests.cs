/*
 * Checks the skill effect toggles of the card filter against the game's own skill table. The
 * expected skills come from the server's script parser, the found ones from the client's filter
 * group, so the test fails when the two read a script differently.
 */
using System.Text.Json;
using Game.CardFilter;
using Game.Cards;
using Game.Master;
using Game.Skills;
using Server.Battle.Scripts;
using Xunit;
using Skill = Game.Skills.Skill;
using SkillType = Server.Battle.Scripts.SkillType;

namespace Client.Tests;

public sealed class FilterTests
{
    /// <summary>Every real skill stands on a card of its own. What it does is said by the scripts as the server reads them.</summary>
    [Theory]
    [InlineData("SkillEffect_HealHP", Effect.Heal, null)]
    [InlineData("SkillEffect_Damage", Effect.Damage, null)]
    [InlineData("SkillEffect_GainSP", Effect.GainSp, false)]
    [InlineData("SkillEffect_ReduceSP", Effect.LoseSp, true)]
    [InlineData("SkillEffect_Revival", Effect.Recall, null)]
    [InlineData("SkillEffect_CardBack", Effect.ReturnToHand, null)]
    [InlineData("SkillEffect_DeckBroken", Effect.Discard, true)]
    [InlineData("SkillEffect_TrueDamage", Effect.Pierce, null)]
    internal void Each_filter_finds_the_real_skills_with_its_effect_and_no_others(string toggle, Effect effect, bool? isOtherSide)
    {
        using var log = new LogLines();
        using var stage = new SteppedStage();
        // The group is taken from the dialog's real template, so the toggle names in the cases
        // must exist there exactly once.
        var group = new GameTemplates().Make("CardFilterDialog").GetComponentBelow<UIFilterSkillEffect>(true)!;
        group.OnInitialize(null);
        group.ToggleFilterObjects.Single(choice => choice.Name == toggle).SetToggleValue(true);

        using var table = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(BattleGame.Content, "tables", "skill.json")));
        var skills = table.RootElement.GetProperty("data").EnumerateArray()
            .Select(row => (Text: row.GetProperty("skill_script").GetString()!, Type: Enum.Parse<SkillType>(row.GetProperty("skill_type").GetString()!))).ToList();
        // One clause has to meet both conditions. With null the side is compared with itself and
        // so always fits. With true, a clause that takes SP from the skill's own side does not
        // count for ReduceSP.
        var meant = skills.FindAll(skill => SkillScript.Parse(skill.Text, skill.Type).Any(clause => clause.Effect == effect && clause.IsOtherSide == (isOtherSide ?? clause.IsOtherSide)));
        // The cards differ only in their script text, so that is all the filter can tell them
        // apart by.
        var cards = skills.ConvertAll<ICard>(skill => new Card(new MasterCardData(), null, [new Skill(new SkillData(0, "", "", default, 0, skill.Text), SkillCategory.Special, default)], false));

        // Without this, an effect found in no script would let a filter that finds nothing pass.
        Assert.NotEmpty(meant);
        // Compares in table order and with repeats, so two skills with the same script must both
        // be found.
        Assert.Equal(meant.Select(skill => skill.Text), group.ExecuteFilters(cards).Select(card => card.Skills.Single()!.Script));
    }
}
