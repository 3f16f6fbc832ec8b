using System.Text.Json;
using Server.Api;

namespace Server.Channels;

/// <summary>
/// Topics "echo:…", for trying a connection out. A message comes back to all who are on the topic; with "count" it comes back
/// so many times, numbered from 1. The end "error" or "close" ends the membership in that way.
/// </summary>
internal sealed class EchoTopic(ChannelHub channels) : ITopic
{
    public void OnMessage(Member member, JsonElement payload)
    {
        var order = Contract.Read<Order>(payload);
        for (var number = 1; number <= order.Count; number++)
            channels.Send(member.Topic, new { text = order.Text, number });
        if (order.End == "error")
            member.Fail();
        else if (order.End == "close")
            member.Close();
    }

    private sealed record Order(string? Text = null, int Count = 1, string? End = null);
}
