namespace Requests.Http;

/// <summary>What was in a treasure box that a key has opened.</summary>
public sealed class TreasureBoxForceOpenReceiveData : TreasureBoxOpenReceiveData;
