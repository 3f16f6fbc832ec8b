/// <summary>The one address that the game knows by itself. From there it is told all others.</summary>
public static class UrlConst
{
    /// <summary>The base of the API; a start option may name another server.</summary>
    public static string ApiUrl { get; set; } = "http://127.0.0.1:7130/api/";
}
