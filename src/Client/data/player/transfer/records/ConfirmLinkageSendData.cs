namespace Requests.Http;

/// <summary>Asks whose account a key opens.</summary>
public sealed class ConfirmLinkageSendData : LinkageInfoJsonData
{
    public ConfirmLinkageSendData(string linkageId, string linkagePassowrd)
    {
        LinkageId = linkageId;
        LinkagePassowrd = linkagePassowrd;
    }
}
