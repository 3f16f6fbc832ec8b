/*
 * Reads a frame that the room's channel receives; it is never written, so Serialize throws.
 */
using Brannock.Serialization;

namespace Requests.Chat;

/// <summary>What every frame of a chat room holds.</summary>
public sealed class ChatMessageReceiveData : IJsonSerialize
{
    /// <summary>
    /// Kept as a plain number, which OnChannelMessage casts to ChatEvents, so a value outside the
    /// enum gets that far.
    /// </summary>
    public int Action;
    public string? OpenId;
    public string? Name;
    public int Level;
    public int PlateId;
    public long TimeStamp;
    public string? Text;

    public void Serialize(IJsonWriter writer) => throw new NotSupportedException();

    /// <summary>
    /// The chain stops at the first Read that returns true, and the names after it are not tried.
    /// </summary>
    public bool Deserialize(IJsonReader reader) =>
        reader.Read("action", out Action) || reader.Read("open_id", out OpenId) || reader.Read("name", out Name) || reader.Read("level", out Level)
        || reader.Read("plate_id", out PlateId) || reader.Read("timestamp", out TimeStamp) || reader.Read("text", out Text);
}
