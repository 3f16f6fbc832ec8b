using Engine;

namespace Brannock.AssetBundles;

public interface IManifestEntry
{
    string Name { get; }

    /// <summary>The length of the bundle's file; 0 when it is not known.</summary>
    long Size { get; }

    /// <summary>The CRC-32 of the bundle's file; 0 when it is not known.</summary>
    uint CheckSum { get; }

    /// <summary>Names this version of the bundle.</summary>
    Hash128 Hash { get; }
}
