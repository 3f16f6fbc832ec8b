using System.Globalization;
using System.Xml.Linq;
using Brannock.Resource;
using Content.Building;
using Engine;

namespace Content.Resources;

/// <summary>Notes for the game in which bundle each template and sound lies, and in which one each numbered picture.</summary>
internal static class DatabaseStep
{
    public const string Name = "resources";

    private const string BundleName = "res_resourcedatabase";

    /// <summary>What the game finds by its name alone. Names are unique among all bundles.</summary>
    private static readonly string[] named = [nameof(SceneObject), nameof(SoundClip)];

    /// <summary>The bundles with pictures that have a number for a name.</summary>
    private static readonly string[] numbered = ["tex_cards", "tex_shields", "tex_avatars", "tex_charaimages"];

    /// <param name="made">What all other steps have made.</param>
    public static Step After(IEnumerable<Made> made)
    {
        var database = ToXml(Manifests.BundlesOf(Manifests.Platform, made));
        return new Step(Name, ["Resources"], output => output.WriteBundle(BundleName, Compile(database)))
        {
            Code = [typeof(TemplateCompiler), typeof(ResourceDatabase)],
            Circumstances = database.ToString(SaveOptions.DisableFormatting),
        };
    }

    private static XElement ToXml(List<(string Name, MadeBundle Bundle)> bundles)
    {
        var database = new XElement("data", new XAttribute("name", nameof(ResourceDatabase)), new XAttribute("type", nameof(ResourceDatabase)));
        var known = new HashSet<string>();
        foreach (var (i, (bundle, content)) in bundles.Index())
        {
            var id = i + 1;
            database.Add(Item("AssetBundles", ("AssetBundleName", bundle), ("Id", id)));
            foreach (var asset in named.SelectMany(kind => content.Assets.GetValueOrDefault(kind, [])).Where(known.Add))
                database.Add(Item("Assets", ("AssetName", asset), ("Hash", ResourceRef.HashOf(asset)), ("AssetBundleId", id)));
            if (!numbered.Contains(bundle))
                continue;
            var mapping = Item("CustomMappings", ("Name", bundle));
            foreach (var picture in content.Assets.GetValueOrDefault(nameof(Sprite), []))
            {
                if (int.TryParse(picture, NumberStyles.None, CultureInfo.InvariantCulture, out var number))
                    mapping.Add(Item("Entries", ("Id", number), ("AssetBundleId", id)));
            }

            database.Add(mapping);
        }

        return database;
    }

    private static XElement Item(string list, params IEnumerable<(string Name, object Value)> members) =>
        new("item", new XAttribute("in", list), members.Select(member => new XAttribute(member.Name, member.Value)));

    private static BundleWriter Compile(XElement database)
    {
        var folder = Directory.CreateTempSubdirectory("resources");
        try
        {
            database.Save(Path.Combine(folder.FullName, ResourceDatabase.DefaultPath));
            var bundle = new BundleWriter();
            bundle.Add(new TemplateCompiler([typeof(ResourceDatabase).Assembly]).CompileFolder(folder.FullName).Templates.Single());
            return bundle;
        }
        finally
        {
            folder.Delete(true);
        }
    }
}
