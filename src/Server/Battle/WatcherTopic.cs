using System.Text.Json;
using System.Text.Json.Nodes;
using Server.Channels;

namespace Server.Battle;

/// <summary>Topics "watcher:…": whoever watches a battle is on one of his own, and asks for each next message when he has seen the last.</summary>
internal sealed class WatcherTopic(Rooms rooms) : ITopic
{
    private const int InitialResponse = 101;
    private const int NextResponse = 102;
    private const int Connect = 2000;
    private const int Pending = 2001;
    private const int PendingMilliseconds = 1000;

    private readonly Dictionary<Member, int> seen = [];

    public bool Admits(Member newcomer, JsonElement parameters) => rooms.FindWatched(newcomer.PlayerId) is not null;

    public void OnJoined(Member member)
    {
        seen[member] = 0;
        Tell(member, Connect);
    }

    public void OnMessage(Member member, JsonElement payload)
    {
        var code = payload.GetProperty("action_code").GetInt32();
        if (code == InitialResponse)
            Tell(member, InitialResponse);
        else if (code != NextResponse || !IsNews(member, payload))
            return;
        ShowNext(member);
    }

    public void OnLeft(Member member) => seen.Remove(member);

    private static void Tell(Member member, int code) => member.Send(new { _status = new { action_code = code, result = 0 }, wait_milliseconds = PendingMilliseconds });

    /// <summary>A game may ask twice after the same message.</summary>
    private bool IsNews(Member member, JsonElement payload)
    {
        if (seen[member] == 0)
            return false;
        var last = rooms.FindWatched(member.PlayerId)!.Told[seen[member] - 1].Payload["_status"]!["transaction_id"]!;
        return payload.TryGetProperty("transaction_id", out var answered) && answered.GetInt32() == (int)last;
    }

    private void ShowNext(Member member)
    {
        var told = rooms.FindWatched(member.PlayerId)!.Told;
        if (seen[member] == told.Count)
        {
            Tell(member, Pending);
            return;
        }

        var (message, payload) = told[seen[member]++];
        var copy = (JsonObject)payload.DeepClone();

        // What has no answer would else leave the game without a reason to ask on.
        copy["client_status"] = message.Answer is null ? 1 : 0;
        member.Send(copy);
    }
}
