using Brannock.Serialization;

namespace Requests;

/// <summary>The targets that the player has chosen; none at all when the skill is another player's.</summary>
public sealed class SkillTargetSendData(ActionCode actionCode, int userId = 0, long roomId = 0, IReadOnlyList<CardSelectData>? targets = null)
    : SendBaseData(actionCode, userId, roomId)
{
    protected override void OnSerialize(IJsonWriter writer) => writer.Write("skill_target", targets);
}
