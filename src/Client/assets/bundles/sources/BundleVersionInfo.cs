/*
 * Pairs a hash with a checksum, compared by value; giving only one leaves the other at its
 * default, and Empty has both at default.
 */
using Engine;

namespace Brannock.AssetBundles;

/// <summary>One version of a bundle.</summary>
public readonly record struct BundleVersionInfo(Hash128 Hash, uint Crc)
{
    public BundleVersionInfo(Hash128 hash)
        : this(hash, 0)
    {
    }

    public BundleVersionInfo(uint crc)
        : this(default, crc)
    {
    }

    public static BundleVersionInfo Empty => default;

    public bool IsEmpty() => this == Empty;
}
