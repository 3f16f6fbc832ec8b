using System.Text.Json.Nodes;
using Server.Economy;
using Server.State;
using Server.Story;

namespace Server.Battle.Wire;

/// <summary>Who fights and what about, as the start of a battle tells it.</summary>
internal static class Profiles
{
    public static JsonObject Of(World world, Match match)
    {
        var scenario = match.ScenarioId is { } id ? world.Rooms.Scenarios.Find(id) : null;
        return Envelopes.Write(new
        {
            players = match.BySeat(Describe),
            battle = scenario is null ? null : new
            {
                description = Envelopes.Text(scenario.Description),
                winning_condition = Envelopes.Text(scenario.WinningCondition),
                rewards = scenario.Rewards.Select(Describe),
            },
            story_battle = Chapter.DescribeBattle(match.ScenarioId),
        }).AsObject();
    }

    /// <summary>A reward as the profile's blocks list it. The game finds a name that is left empty in its own tables.</summary>
    public static object Describe(Reward reward)
    {
        var item = Items.Find(reward.Kind, reward.MasterId);
        return new
        {
            type = (int)reward.Kind,
            master_id = reward.MasterId,
            num = reward.Count,
            name = Envelopes.Text(item?.Name ?? new Phrase("", "")),
            resorce_id = item?.ResourceId ?? "",
        };
    }

    private static object Describe(Seat seat) => new
    {
        user_name = Envelopes.Text(seat.Name),
        title = Envelopes.Text(new Phrase("", "")),
        guild_name = "",
        level = seat.Level,
        plate_id = seat.PlateId,
        playmat_id = 0,
        profile_comment = "",
        follow_status = 0,
    };
}
