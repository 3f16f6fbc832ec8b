/*
 * Carries an outgoing message as a single text property; it is only written, so Deserialize
 * throws.
 */
using Brannock.Serialization;

namespace Requests.Chat;

public sealed class ChatMessageSendData(string text) : IJsonSerialize
{
    public void Serialize(IJsonWriter writer) => writer.Write("text", text);

    public bool Deserialize(IJsonReader reader) => throw new NotSupportedException();
}
