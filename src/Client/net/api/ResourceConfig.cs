/// <summary>Where single pictures are; the server tells it at every start.</summary>
public sealed class ResourceConfig
{
    public string Url { get; private set; } = "";

    public void SetURL(string url) => Url = url;
}
