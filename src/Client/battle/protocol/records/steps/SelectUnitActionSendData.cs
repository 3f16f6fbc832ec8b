using Brannock.Serialization;

namespace Requests;

/// <summary>The skill that the player has chosen for their unit.</summary>
public sealed class SelectUnitActionSendData(ActionCode actionCode, int userId, long roomId, SelectedActionData? selectedAction)
    : SendBaseData(actionCode, userId, roomId)
{
    protected override void OnSerialize(IJsonWriter writer) => writer.Write("action_select", selectedAction);
}
