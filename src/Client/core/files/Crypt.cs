/*
 * Turns text into AES bytes and back. Both ways first derive a key and a vector from password and
 * salt, so Decrypt needs the same pair that Encrypt had; the output carries neither. Missing
 * passwords and salts come from the program's configuration.
 */
using System.Security.Cryptography;
using System.Text;

namespace Brannock.Utility;

/// <summary>Encrypts texts with a password, in the form that stored files have always had: only AES is in use.</summary>
public static class Crypt
{
    /// <summary>
    /// This count, the hash and both sizes shape the derived bytes: changing one makes existing
    /// files unreadable.
    /// </summary>
    private const int ITERATION_COUNT = 1000;
    private const int KeySize = 32;
    private const int VectorSize = 16;

    /// <summary>
    /// Looked up at each use, so a missing setting fails only when a default is needed.
    /// </summary>
    private static string DEFAULT_PW => Setting("Files.Password");

    private static string DEFAULT_SALT => Setting("Files.Salt");

    public static byte[] Encrypt(string plainText, CryptType cryptType, string? pw = null, string? salt = null)
    {
        var (key, vector) = DeriveKey(cryptType, pw, salt);
        return EncryptByAES(plainText, key, vector);
    }

    public static string Decrypt(byte[] cryptedTextBytes, CryptType cryptType, string? pw = null, string? salt = null)
    {
        var (key, vector) = DeriveKey(cryptType, pw, salt);
        return DecryptByAES(cryptedTextBytes, key, vector);
    }

    public static byte[] EncryptByAES(string plainText, byte[] keys, byte[] ivs)
    {
        ArgumentException.ThrowIfNullOrEmpty(plainText);
        using var aes = Aes.Create();
        aes.Key = keys;
        // CBC pads to whole blocks of 16 bytes by default: 5 bytes of text become 16, and 16
        // become 32.
        return aes.EncryptCbc(Encoding.UTF8.GetBytes(plainText), ivs);
    }

    public static string DecryptByAES(byte[] cryptedBytes, byte[] keys, byte[] ivs)
    {
        // Padding gives even the shortest text a full block, so empty input cannot come from
        // EncryptByAES.
        if (cryptedBytes.Length == 0)
            throw new ArgumentException("There is nothing to decrypt.", nameof(cryptedBytes));
        using var aes = Aes.Create();
        aes.Key = keys;
        return Encoding.UTF8.GetString(aes.DecryptCbc(cryptedBytes, ivs));
    }

    /// <summary>The bytes that a password and a salt stand for: a key, and the vector behind it.</summary>
    public static byte[] GetRfc2898DeriveBytes(string pw, string salt)
        => Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(pw), Encoding.UTF8.GetBytes(salt), ITERATION_COUNT, HashAlgorithmName.SHA1, KeySize + VectorSize);

    private static (byte[] Key, byte[] Vector) DeriveKey(CryptType cryptType, string? pw, string? salt)
    {
        if (cryptType != CryptType.AES)
            throw new NotSupportedException($"{cryptType} was never in use.");
        // An empty password or salt counts as none and takes the default.
        var bytes = GetRfc2898DeriveBytes(string.IsNullOrEmpty(pw) ? DEFAULT_PW : pw, string.IsNullOrEmpty(salt) ? DEFAULT_SALT : salt);
        // Of the 48 derived bytes, 0 to 31 are the key and 32 to 47 the vector.
        return (bytes[..KeySize], bytes[KeySize..]);
    }

    private static string Setting(string name)
        => AppContext.GetData(name) as string ?? throw new InvalidOperationException($"The program's configuration lacks {name}.");
}
