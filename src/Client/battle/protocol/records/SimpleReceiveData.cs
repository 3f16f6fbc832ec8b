using Brannock.Serialization;

namespace Requests;

/// <summary>A message about trouble on the server's side.</summary>
public sealed class SimpleReceiveData : IJsonSerialize
{
    public int ClientStatus;
    public int ActionUserId;
    public bool IsUnlock;

    /// <summary>Comes as a text or as a number.</summary>
    public string? OpenId;

    public HandleStatus? Status;
    public DateTime ServerTimestamp;

    public void Serialize(IJsonWriter writer)
    {
    }

    public bool Deserialize(IJsonReader reader) =>
        reader.Read("client_status", out ClientStatus)
        || reader.Read("action_user_id", out ActionUserId)
        || reader.Read("is_unlock", out IsUnlock)
        || reader.Read("open_id", out OpenId)
        || reader.ReadObject("_status", ref Status)
        || reader.Read("server_timestamp", out ServerTimestamp);
}
