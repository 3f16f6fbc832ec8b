using System.Text.Json;
using Server.Channels;

namespace Server.Battle;

/// <summary>Topics "rooms:…": the players of a battle are on the one with the room's number.</summary>
internal sealed class RoomTopic(Rooms rooms) : ITopic
{
    public bool Admits(Member newcomer, JsonElement parameters) => rooms.Find(newcomer.Place)?.FindSeat(newcomer.PlayerId) is not null;

    public void OnJoined(Member member) => rooms.Find(member.Place)!.Enter(member);

    public void OnMessage(Member member, JsonElement payload) => rooms.Find(member.Place)!.Receive(member, payload);

    public void OnLeft(Member member) => rooms.Find(member.Place)!.Exit(member);
}
