using Brannock.Serialization;

namespace Requests;

/// <summary>The guest has left, and the room waits again.</summary>
public sealed class ReturnWaitJoinReceiveData() : ReceiveBaseData(ActionCode.ReturnRoomJoin)
{
    public Dictionary<string, PlayerRoomData?>? Players;

    protected override bool OnDeserialize(IJsonReader reader) => reader.ReadDictionary("players", out Players);
}
