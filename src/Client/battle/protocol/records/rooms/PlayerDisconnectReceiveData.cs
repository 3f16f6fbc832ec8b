namespace Requests;

/// <summary>A player has lost the connection or found it again.</summary>
public sealed class PlayerDisconnectReceiveData() : ReceiveBaseData(ActionCode.Unknown);
