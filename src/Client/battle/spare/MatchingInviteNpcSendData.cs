/*
 * Writes its own action code beside the open id and matching type, as it has no SendBaseData
 * beneath it.
 */
using Brannock.Serialization;

namespace Requests;

public sealed class MatchingInviteNpcSendData(string? openId, MatchingType type) : ISentRecord
{
    public void Serialize(IJsonWriter writer)
    {
        writer.WriteEnumInt("action_code", ActionCode.MatchingNpcInvite);
        writer.Write("open_id", openId);
        writer.WriteEnumInt("type", type);
    }
}
