using System.Security.Cryptography;
using System.Text;

namespace Server.State;

/// <summary>Makes what only its owner may know. The server itself keeps only a trace, by which it knows the secret again.</summary>
internal static class Secrets
{
    // No letters and digits that look alike: people copy these by hand.
    private const string Readable = "23456789ABCDEFGHJKLMNPQRSTUVWXYZ";

    public static string Make() => RandomNumberGenerator.GetHexString(32, true);

    public static string MakeReadable(int length) => RandomNumberGenerator.GetString(Readable, length);

    public static string Trace(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));
}
