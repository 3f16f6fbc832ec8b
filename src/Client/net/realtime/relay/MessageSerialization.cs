using Brannock.Serialization;

namespace Brannock.Relay;

public static class MessageSerialization
{
    public static string Serialize(RelayMessage message) => JsonWriter.Serialize(message);

    /// <summary>Reads what is needed to hand a frame on; the payload stays in the text.</summary>
    public static RelayMessage Deserialize(string data)
    {
        RelayMessage? message = RelayMessage.Create(data);
        return JsonDataReader.Deserialize(data, ref message) ?? throw new FormatException("A frame must be an object.");
    }
}
