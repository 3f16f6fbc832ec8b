namespace Requests.Http;

/// <summary>What the player owns once they have received presents.</summary>
public sealed class PresentReceiveRequestReceiveData : HoldingsReceiveData;
