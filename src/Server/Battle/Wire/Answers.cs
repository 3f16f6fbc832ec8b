using System.Text.Json;
using Server.Api;
using Server.Battle.Rules;

namespace Server.Battle.Wire;

/// <summary>Reads the choice in a game's answer. Whether it is legal is for the rules to say.</summary>
internal static class Answers
{
    /// <returns>None where the answer holds no choice of the kind that is awaited.</returns>
    public static Choice? Read(JsonElement payload, Match match, BattleState state, int side)
    {
        try
        {
            if (state.Aiming is { } use)
                return ReadAim(Contract.Read<Aim>(payload), match.Seats[new Targeting(state, use).SideOf(use.Skill.Choosing!)]);
            return state.Actor is null ? ReadPlacing(Contract.Read<Placing>(payload), state[side]) : new Choice.Act(Contract.Read<Act>(payload).ActionSelect.SkillId);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static Choice.Aim? ReadAim(Aim aim, Seat target) => aim.SkillTarget is [var tile] && tile.UserId == target.Number ? new Choice.Aim(tile.FieldPosition) : null;

    /// <summary>The game sends the levels that it wants to have, not the points that it adds.</summary>
    private static Choice.Place ReadPlacing(Placing placing, Side side)
    {
        var points = new ElementLevels();
        foreach (var element in ElementLevels.Elements)
            points = points.Add(element, placing.ElementLevels?.GetValueOrDefault((int)element, side.Elements[element]) - side.Elements[element] ?? 0);
        return new Choice.Place(placing.SummonFieldPosition, points, placing.SetCardIndex)
        {
            Revivals = [.. (placing.RevivalCards ?? []).Select(revival => new Revival(revival.CardIndex, revival.SendCemeteryIndex))],
        };
    }

    private sealed record Placing(Dictionary<int, int>? ElementLevels = null, int? SetCardIndex = null, int? SummonFieldPosition = null, RevivalCard[]? RevivalCards = null);

    private sealed record RevivalCard(int CardIndex, int SendCemeteryIndex);

    private sealed record Act(SelectedAction ActionSelect);

    private sealed record SelectedAction(int SkillId);

    private sealed record Aim(Target[] SkillTarget);

    private sealed record Target(int UserId, int FieldPosition);
}
