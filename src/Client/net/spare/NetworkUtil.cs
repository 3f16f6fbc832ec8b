namespace Brannock.Network;

public static class NetworkUtil
{
    public const string HTTP_PREFIX = "http://";
    public const string HTTPS_PREFIX = "https://";
    public const string WS_PREFIX = "ws://";
    public const string WSS_PREFIX = "wss://";

    /// <summary>Gives an address the wanted one of two prefixes, in place of the other one or of none.</summary>
    public static string EnsureAddressPrefix(string address, string normalPrefix, string securePrefix, bool useSecure)
    {
        var (wanted, other) = useSecure ? (securePrefix, normalPrefix) : (normalPrefix, securePrefix);
        if (address.StartsWith(wanted, StringComparison.Ordinal))
            return address;
        return address.StartsWith(other, StringComparison.Ordinal) ? address.Replace(other, wanted, StringComparison.Ordinal) : wanted + address;
    }
}
