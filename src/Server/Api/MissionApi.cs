/*
 * Lists a player's missions by kind with their progress, and pays for completed ones when the
 * whole list is asked for. List has World.Missions pay first and describes afterwards, so that
 * missions, balances and card counts show the state after payment. The list of one kind and the
 * daily list for the home screen use the same description but pay nothing.
 */
using Server.Home;
using Server.State;

namespace Server.Api;

/// <summary>The list of missions. Whoever looks at it gets the rewards of those that they have completed.</summary>
internal static class MissionApi
{
    /// <summary>
    /// The status of a mission is sent as one of these numbers, so they belong to the answer's
    /// format.
    /// </summary>
    private const int Open = 0;
    private const int Done = 2;

    public static void AddTo(ApiRoutes api)
    {
        api.Add("mission/index", List);
        api.Add("mission/read/{type}", ListOneKind);
    }

    /// <summary>Today's missions, as the home screen announces them.</summary>
    public static object DescribeDaily(Call call) => DescribeByKind(call)[MissionKind.Daily];

    private static object List(Call call)
    {
        // Payment must come before the list and the holdings are read, or the answer would show
        // the state before it.
        var received = call.World.Missions.Reward(call.Player);
        var listed = DescribeByKind(call);
        return new
        {
            received_missions = received.Select(assignment => Describe(call, assignment)),
            daily_missions = listed[MissionKind.Daily],
            total_missions = listed[MissionKind.Total],
            event_missions = listed[MissionKind.Event],
            holdings = Holdings.After(call, received.SelectMany(assignment => assignment.Rewards)),
        };
    }

    /// <summary>Only reads: rewards are paid by the whole list.</summary>
    private static object ListOneKind(Call call) => (MissionKind)call.Number("type") is var kind && Enum.IsDefined(kind)
        ? new { missions = DescribeByKind(call)[kind] }
        : throw new Refusal("その種類のミッションはありません。", "There is no such kind of mission.");

    /// <summary>
    /// The lookup is filled at once, so progress is that of this moment. Asking it for a kind
    /// without missions gives an empty list and no error, which the callers rely on.
    /// </summary>
    private static ILookup<MissionKind, object> DescribeByKind(Call call)
    {
        var log = call.World.Missions.Of(call.Player);
        // Progress decides two marks. With a goal of 3, a progress of 0 is open and new, and 1 is
        // open but no longer new; HasReached alone turns the status to done.
        return call.World.Missions.Listed(call.Player).ToLookup(assignment => assignment.Kind, assignment => Describe(call, assignment, new
        {
            progress = log.ProgressOf(assignment),
            status = log.HasReached(assignment) ? Done : Open,
            @new = log.ProgressOf(assignment) == 0,
        }));
    }

    /// <summary>
    /// Missions just paid for come without progress, so their user_data is null. A mission has one
    /// text, which serves as both title and description.
    /// </summary>
    private static object Describe(Call call, Assignment assignment, object? progress = null) => new
    {
        mission_id = assignment.MissionId,
        title = call.Player.Choose(assignment.Mission.Text),
        description = call.Player.Choose(assignment.Mission.Text),
        start_at = assignment.Start.WithOffset(),
        end_at = assignment.End.WithOffset(),
        type = (int)assignment.Kind,
        daily_lucky = assignment.IsLucky,
        clear_count = assignment.Mission.Goal,
        rewards = assignment.Rewards.Select(reward => call.Describe(reward, ("message_id", 0))),
        user_data = progress,
    };
}
