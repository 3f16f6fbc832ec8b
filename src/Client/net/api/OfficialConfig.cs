/// <summary>Where the game's official site is; the server tells it at every start.</summary>
public sealed class OfficialConfig
{
    public string Url { get; private set; } = "";

    public void SetURL(string url) => Url = url;
}
