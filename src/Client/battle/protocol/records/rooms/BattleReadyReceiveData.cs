namespace Requests;

/// <summary>A player is ready for the battle.</summary>
public sealed class BattleReadyReceiveData() : ReceiveBaseData(ActionCode.BattleReady)
{
    public BattleReadyReceiveData(int userId, bool isPlacingStart)
        : this()
    {
        ActionUserId = userId;
        if (isPlacingStart)
            Status!.ActionCode = ActionCode.PlacingStart;
    }
}
