namespace Brannock.AssetBundles;

/// <summary>Whether the device holds every bundle that its saved manifests name.</summary>
public enum ValidationResult
{
    None = -1,
    Processing = 0,
    Valid = 1,
    Invalid = 2,
}
