using Brannock.Serialization;

namespace Requests;

/// <summary>The choice of decks in a room, and the start of the battle.</summary>
public sealed class GameStartReceiveData() : ReceiveBaseData(ActionCode.GameStart)
{
    public Dictionary<string, PlayerRequestData?>? Players;
    public BattleProfileData? Profile;

    public GameStartReceiveData(IEnumerable<PlayerRequestData> players)
        : this() => Players = players.ToDictionary(player => Key(player.PlayerBattleId), PlayerRequestData? (player) => player);

    protected override bool OnDeserialize(IJsonReader reader) => reader.ReadDictionary("players", out Players) || reader.ReadObject("profile", ref Profile);
}
