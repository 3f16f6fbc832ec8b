/*
 * Sends the Emote action, adding emote_id to what SendBaseData carries.
 */
using Brannock.Serialization;

namespace Requests;

public sealed class EmoteSendData(int userId, long roomId, int emoteId) : SendBaseData(ActionCode.Emote, userId, roomId)
{
    protected override void OnSerialize(IJsonWriter writer) => writer.Write("emote_id", emoteId);
}
