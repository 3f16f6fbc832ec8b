using Brannock.Serialization;

namespace Requests;

/// <summary>How the search for an opponent goes, and the room that it ends in.</summary>
public sealed class MatchingReceiveData : IJsonSerialize
{
    public long RoomId;
    public ActionCode ActionCode;
    public string? OpenId;
    public string? Token;
    public string? Url;

    /// <summary>A server may keep to itself who the opponent is until the battle begins.</summary>
    public string? OpponentName;
    public int OpponentPlateId;

    public void Serialize(IJsonWriter writer)
    {
    }

    public bool Deserialize(IJsonReader reader) =>
        reader.Read("room_id", out RoomId)
        || reader.Read("action_code", out ActionCode, false)
        || reader.Read("open_id", out OpenId)
        || reader.Read("token", out Token)
        || reader.Read("url", out Url)
        || reader.Read("opponent_name", out OpponentName)
        || reader.Read("opponent_plate_id", out OpponentPlateId);
}
