using Brannock.Serialization;

namespace Requests;

/// <summary>A battle that goes on after a broken connection.</summary>
public sealed class ReconnectStartReceiveData() : ReceiveBaseData(ActionCode.Reconnect)
{
    public Dictionary<string, PlayerRequestData?>? Players;
    public BattleProfileData? Profile;

    protected override bool OnDeserialize(IJsonReader reader) => reader.ReadDictionary("players", out Players) || reader.ReadObject("profile", ref Profile);
}
