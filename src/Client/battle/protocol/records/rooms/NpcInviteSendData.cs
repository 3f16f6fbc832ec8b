using Brannock.Serialization;

namespace Requests;

/// <summary>Asks the computer to be the opponent.</summary>
public sealed class NpcInviteSendData(int userId, long roomId, string? npcId) : SendBaseData(ActionCode.NpcInvite, userId, roomId)
{
    protected override void OnSerialize(IJsonWriter writer) => writer.Write("npc_id", npcId);
}
