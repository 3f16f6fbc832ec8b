using System.Text.Json;
using Server.Channels;

namespace Server.Battle;

/// <summary>What is behind the topic "rooms:…": first a lobby, then the room of its battle.</summary>
internal interface IRoom
{
    Match Match { get; }

    void Enter(Member member, Seat seat);

    void Exit(Member member);

    void Receive(Member member, Seat seat, int code, JsonElement payload);

    /// <summary>The player wants no more of it.</summary>
    void GiveUp(Seat seat);

    /// <summary>Its memory can no longer be trusted: the games are told to start over from what is stored.</summary>
    void Abort();
}
