namespace Requests.Http;

/// <summary>A ranking's path says all that the server has to know.</summary>
public sealed class RankingSendData;
