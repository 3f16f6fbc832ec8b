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

    public void Serialize(IJsonWriter writer)
    {
    }

    public bool Deserialize(IJsonReader reader) =>
        reader.Read("room_id", out RoomId)
        || reader.Read("action_code", out ActionCode, false)
        || reader.Read("open_id", out OpenId)
        || reader.Read("token", out Token)
        || reader.Read("url", out Url);
}
