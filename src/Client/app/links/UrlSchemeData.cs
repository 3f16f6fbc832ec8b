using System.Collections.Specialized;
using System.Diagnostics.CodeAnalysis;
using System.Net;
using System.Web;

/// <summary>A launch link in its parts.</summary>
public sealed class UrlSchemeData
{
    private Uri? uri;
    private NameValueCollection queryData = [];

    public string Scheme => uri?.Scheme ?? "";

    public string Host => uri?.Host ?? "";

    /// <exception cref="UriFormatException">The text is no whole address.</exception>
    public UrlSchemeData ParseStringMessage(string message)
    {
        uri = new Uri(message);
        queryData = HttpUtility.ParseQueryString(WebUtility.HtmlDecode(uri.Query));
        return this;
    }

    public bool IsContainsKey(string key) => Array.IndexOf(queryData.AllKeys, key) >= 0;

    /// <summary>All that the link gives under a name.</summary>
    public bool TryGetQuery(string key, [NotNullWhen(true)] out string[]? values)
    {
        values = IsContainsKey(key) ? queryData.GetValues(key) : null;
        return values is { Length: > 0 };
    }

    public void RemoveQuery(string key) => queryData.Remove(key);
}
