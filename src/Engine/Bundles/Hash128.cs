using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>A hash of 128 bits that names one version of some content. All zero means that there is none.</summary>
public readonly record struct Hash128(UInt128 Value)
{
    public bool IsZero => Value == UInt128.Zero;

    public static Hash128 Of(ReadOnlySpan<byte> content)
    {
        Span<byte> hash = stackalloc byte[SHA256.HashSizeInBytes];
        SHA256.HashData(content, hash);
        return FromStart(hash);
    }

    public static Hash128 Of(string text) => Of(Encoding.UTF8.GetBytes(text));

    /// <summary>Reads 32 hexadecimal digits.</summary>
    public static bool TryParse(string? text, out Hash128 hash)
    {
        var isHash = UInt128.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value) && text!.Length == 32;
        hash = isHash ? new Hash128(value) : default;
        return isHash;
    }

    /// <summary>32 hexadecimal digits in lower case.</summary>
    public override string ToString() => Value.ToString("x32", CultureInfo.InvariantCulture);

    internal static Hash128 FromStart(ReadOnlySpan<byte> longerHash) =>
        new(System.Buffers.Binary.BinaryPrimitives.ReadUInt128BigEndian(longerHash));
}
