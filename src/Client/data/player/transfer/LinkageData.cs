/// <summary>The key to an account that moves to another device.</summary>
public sealed class LinkageData
{
    public LinkageData()
    {
    }

    public LinkageData(string linkageId, string linkagePassowrd)
    {
        LinkageId = linkageId;
        LinkagePassowrd = linkagePassowrd;
    }

    public string LinkageId { get; set; } = "";

    public string LinkagePassowrd { get; set; } = "";
}
