using System.IO.Hashing;

namespace Engine;

/// <summary>What a manifest says of a bundle's file.</summary>
/// <param name="Length">In bytes.</param>
/// <param name="Crc">The CRC-32 of the whole file.</param>
/// <param name="Hash">Changes with every change of the content.</param>
public readonly record struct BundleInfo(long Length, uint Crc, Hash128 Hash)
{
    public static BundleInfo Of(ReadOnlySpan<byte> file) => new(file.Length, Crc32.HashToUInt32(file), Hash128.Of(file));
}
