/*
 * Reads which player used which emote, along with a status.
 */
using Brannock.Serialization;

namespace Requests;

public sealed class EmoteReceiveData : IJsonSerialize
{
    public int ActionUserId;
    public HandleStatus? Status;
    public int EmoteId;

    /// <summary>
    /// The interface requires this method; no field is written.
    /// </summary>
    public void Serialize(IJsonWriter writer)
    {
    }

    public bool Deserialize(IJsonReader reader) =>
        reader.Read("action_user_id", out ActionUserId)
        || reader.ReadObject("_status", ref Status)
        || reader.Read("emote_id", out EmoteId);
}
