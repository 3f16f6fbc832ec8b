using Engine;

namespace Brannock.AssetBundles;

/// <summary>
/// Identifies the content that the program was built with. Bundles that another edition has downloaded may not fit this code,
/// and their version does not show it: every build from scratch begins at 1.
/// </summary>
public static class ShippedEdition
{
    public const string FileName = "edition";

    /// <summary>Empty where the program came without one.</summary>
    public static string Read() => Path.Combine(Files.Shipped, FileName) is var file && File.Exists(file) ? File.ReadAllText(file) : "";
}
