namespace Requests.Http;

/// <summary>The key with which the player's account can move. It takes the place of an earlier one.</summary>
public sealed class GenerateLinkageReceiveData : LinkageInfoJsonData;
