namespace Requests.Http;

public enum ReconnectType
{
    /// <summary>The battle is built anew.</summary>
    Reload = 0,

    /// <summary>The battle on the screen goes on.</summary>
    Lite = 1,
}
