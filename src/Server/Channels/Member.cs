using System.Text.Json;

namespace Server.Channels;

/// <summary>A player on a topic.</summary>
internal sealed class Member(Connection connection, string topic, string? joinRef, JsonElement parameters)
{
    /// <summary>The whole topic, such as "rooms:12".</summary>
    public string Topic => topic;

    /// <summary>What follows the kind: the 12 of "rooms:12".</summary>
    public string Place { get; } = topic[(topic.IndexOf(':') + 1)..];

    /// <summary>What the game has sent with its join.</summary>
    public JsonElement Parameters => parameters;

    public int PlayerId => connection.PlayerId;

    /// <summary>Where the player's game reaches the channels.</summary>
    public string SocketAddress => connection.Address;

    public void Send(object payload) => connection.Send(new Frame(topic, "receive_message", null, payload));

    /// <summary>Ends the membership.</summary>
    public void Close()
    {
        connection.Leave(topic);
        connection.Send(new Frame(topic, "phx_close", joinRef, new { }));
    }
}
