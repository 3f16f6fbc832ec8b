using System.Collections.Concurrent;
using System.Collections.Immutable;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Server.Faults;
using Server.State;

namespace Server.Channels;

/// <summary>The realtime side: who is connected, and which kinds of topic there are.</summary>
internal sealed class ChannelHub
{
    private readonly World world;
    private readonly Dictionary<string, ITopic> topics = [];
    private readonly ConcurrentDictionary<string, int> tokens = [];
    private ImmutableArray<Connection> connections = [];

    public ChannelHub(World world)
    {
        this.world = world;
        world.Faults.Added += _ => CutConnections();
    }

    public ChannelTraffic Traffic
    {
        get
        {
            // Asked for in every frame of a journey, so it leaves no garbage.
            var (handled, sent) = (0, 0);
            foreach (var connection in connections)
            {
                var traffic = connection.Traffic;
                (handled, sent) = (handled + traffic.Handled, sent + traffic.Sent);
            }

            return new ChannelTraffic(handled, sent);
        }
    }

    /// <summary>Adds a kind of topic by the word before the colon.</summary>
    public void Add(string kind, ITopic topic) => topics.Add(kind, topic);

    public ITopic? FindTopic(string topic) => topics.GetValueOrDefault(topic.Split(':')[0]);

    /// <summary>Makes the token with which the player's game may connect, again too, until the server ends.</summary>
    public string IssueToken(int playerId)
    {
        var token = Secrets.Make();
        tokens[token] = playerId;
        return token;
    }

    /// <summary>Ends the tokens and connections of a player whose account has left their device.</summary>
    public void ShutOut(Player player) => world.Database.AfterCommit(() =>
    {
        foreach (var token in tokens.Where(entry => entry.Value == player.Id))
            tokens.TryRemove(token);
        foreach (var connection in connections.Where(connection => connection.PlayerId == player.Id))
            _ = connection.ShutOutAsync(player.Choose(Players.Moved));
    });

    /// <summary>Sends to all who are on a topic. Belongs within the database's work.</summary>
    public void Send(string topic, object payload)
    {
        foreach (var member in MembersOf(topic))
            member.Send(payload);
    }

    /// <summary>Belongs within the database's work.</summary>
    public IEnumerable<Member> MembersOf(string topic) => connections.SelectMany(connection => connection.Members).Where(member => member.Topic == topic);

    public void AddTo(IEndpointRouteBuilder routes)
    {
        routes.MapGet("/socket/websocket", AcceptAsync);
        routes.MapGet("/chat/websocket", AcceptAsync);
    }

    /// <summary>Where the game that has made this request reaches the channels.</summary>
    public static string AddressFor(HttpContext context) => LocalGate.AddressFor(context, "ws");

    private async Task AcceptAsync(HttpContext context)
    {
        if (!context.WebSockets.IsWebSocketRequest || !tokens.TryGetValue(context.Request.Query["token"].ToString(), out var playerId))
        {
            context.Response.StatusCode = StatusCodes.Status403Forbidden;
            return;
        }

        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        var connection = new Connection(socket, context, playerId, world);
        ImmutableInterlocked.Update(ref connections, open => open.Add(connection));
        try
        {
            await connection.RunAsync(context.RequestAborted);
        }
        finally
        {
            ImmutableInterlocked.Update(ref connections, open => open.Remove(connection));
        }
    }

    /// <summary>A fault that cuts sockets concerns those that are open already.</summary>
    private void CutConnections()
    {
        foreach (var group in connections.GroupBy(connection => connection.Path))
        {
            if (world.Faults.Take(group.Key, fault => fault.Kind == FaultKind.Cut) is null)
                continue;
            foreach (var connection in group)
                connection.Abort();
        }
    }
}
