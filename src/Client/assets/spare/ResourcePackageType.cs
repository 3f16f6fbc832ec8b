namespace Brannock.Resource;

/// <summary>What a package holds.</summary>
public enum ResourcePackageType
{
    Any = 0,
    Texture = 1,
    Sound = 2,
    Template = 3,
}
