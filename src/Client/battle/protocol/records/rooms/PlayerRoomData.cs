/*
 * Identifies a player in a room by open id, name and battle id. It reads all three but writes only
 * the open id, so it does not survive a round trip whole.
 */
using Brannock.Serialization;

namespace Requests;

public sealed class PlayerRoomData : IJsonSerialize
{
    public string? PlayerOpenId;
    public string? UserName;
    public string? PlayerBattleId;

    public void Serialize(IJsonWriter writer)
    {
        writer.Write("open_id", PlayerOpenId);
    }

    public bool Deserialize(IJsonReader reader) =>
        reader.Read("open_id", out PlayerOpenId)
        || reader.Read("user_name", out UserName)
        || reader.Read("player_battle_id", out PlayerBattleId);
}
