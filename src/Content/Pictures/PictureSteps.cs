using Content.Building;
using Content.Pictures.Interface;
using Engine;

namespace Content.Pictures;

/// <summary>Makes the steps that draw. Each names its own sources; the tools count for all.</summary>
internal static class PictureSteps
{
    /// <summary>What any recipe may use. A change here draws everything again.</summary>
    public static readonly string[] Tools =
    [
        "Pictures/*.cs", "Pictures/Cards", "Pictures/Items", "Pictures/Places/Banners.cs", "Pictures/Interface/Emblems.cs", "Pictures/Interface/Icons.cs",
        "Pictures/Interface/Surfaces.cs", "templates/colors.xml", Icons.CommonFile,
    ];

    public static Step Step(string name, string[] sources, Action<Output> make) => new(name, [.. Tools, .. sources], make) { IsSlow = true };

    /// <summary>A step that makes one bundle of pictures.</summary>
    public static Step Bundle(string bundle, string[] sources, Func<IEnumerable<NamedPicture>> pictures) => Step(bundle, sources, output =>
    {
        var assets = new BundleWriter();
        foreach (var (name, file) in pictures().AsParallel().AsOrdered().Select(picture => (picture.Name, picture.Draw())))
            assets.AddPicture(name, file);
        output.WriteBundle(bundle, assets);
    });
}
