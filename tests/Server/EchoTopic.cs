using System.Text.Json;
using Server.Api;
using Server.Channels;

namespace Server.Tests;

/// <summary>
/// Topics "echo:…", for trying a connection out. A message comes back to all who are on the topic; with "count" it comes back
/// so many times, numbered from 1. The last one ends the membership.
/// </summary>
internal sealed class EchoTopic(ChannelHub channels) : ITopic
{
    public static void AddTo(GameServer server) => server.World.Channels.Add("echo", new EchoTopic(server.World.Channels));

    public void OnMessage(Member member, JsonElement payload)
    {
        var order = Contract.Read<Order>(payload);
        for (var number = 1; number <= order.Count; number++)
            channels.Send(member.Topic, new { text = order.Text, number });
        if (order.IsLast)
            member.Close();
    }

    private sealed record Order(string? Text = null, int Count = 1, bool IsLast = false);
}
