namespace Requests;

/// <summary>A player is ready for the battle.</summary>
public sealed class BattleReadyReceiveData() : ReceiveBaseData(ActionCode.BattleReady);
