/*
 * Copies the built bundles and tables to a folder, lengthens the card table to the wanted count,
 * and then rebuilds the two bundles that depend on it, one with the table and one with the
 * pictures. The table must be written first, because its bundle is made from the finished file.
 * Replace then brings each manifest in line with its new bundle.
 */
using System.Text.Json.Nodes;
using Brannock.Utility;
using Engine;
using SkiaSharp;

/// <summary>A copy of the built content in which the cards are repeated under new ids, each with a picture of its own and of the real size.</summary>
internal static class LargeCatalogue
{
    private const int FirstBaseId = 19_000_000;

    public static void Write(string folder, int count)
    {
        foreach (var part in new[] { "bundles", "tables" })
        {
            foreach (var file in Directory.GetFiles(Path.Combine(RunningGame.BuiltContent, part), "*", SearchOption.AllDirectories))
                Files.Write(Path.Combine(folder, Path.GetRelativePath(RunningGame.BuiltContent, file)), File.ReadAllBytes(file));
        }

        var tableFile = Path.Combine(folder, "tables", "card.json");
        var table = JsonNode.Parse(File.ReadAllText(tableFile))!;
        var rows = table["data"]!.AsArray();
        // Taken before the loop, since the rows grow while it runs. A count no greater than this
        // adds nothing.
        var real = rows.Count;
        for (var i = real; i < count; i++)
        {
            // A JSON node can have only one parent, so the row must be cloned before it is added.
            // With 500 real rows, i = 1203 copies row 203 and gets base id 19,001,203 and card id
            // 190,012,030.
            var row = rows[i % real]!.DeepClone();
            (row["base_id"], row["card_id"], row["override_card_image_id"], row["is_beginner"]) = (FirstBaseId + i, (FirstBaseId + i) * 10, null, false);
            rows.Add(row);
        }

        File.WriteAllText(tableFile, table.ToJsonString());
        var cards = new BundleWriter();
        cards.AddBytes("_card", File.ReadAllBytes(tableFile));

        // The first card's picture is encoded once, and its bytes serve for every picture added
        // below.
        using var art = SKImage.FromEncodedData(Path.Combine(RunningGame.BuiltContent, "pictures", "card", $"{rows[0]!["card_id"]}.png"));
        using var photo = art.Encode(SKEncodedImageFormat.Webp, 85);
        var pictures = new BundleWriter();
        // Takes in the real rows without an override as well as the added ones, whose override was
        // set to null above.
        foreach (var row in rows.Where(row => row!["override_card_image_id"] is null))
            pictures.AddPicture($"{row!["card_id"]}", photo.ToArray());

        var platform = Path.Combine(Directory.GetDirectories(Path.Combine(folder, "bundles")).Single(), PlatformUtility.GetPlatformName());
        Replace(Path.Combine(platform, "master"), "card", cards);
        Replace(platform, "tex_cards", pictures);
    }

    private static void Replace(string source, string name, BundleWriter bundle)
    {
        var info = bundle.Write(Path.Combine(source, name));
        // The manifest is named after its folder: "master" holds "master_manifest".
        var manifestFile = Path.Combine(source, Path.GetFileName(source) + "_manifest");
        var manifest = JsonNode.Parse(StringUtil.CreateFromCompressedStream(File.OpenRead(manifestFile)))!;
        // The bundle must already be listed exactly once, otherwise Single throws. Size, checksum
        // and hash are then taken from the bundle just written.
        var entry = manifest["bundles"]!.AsArray().Single(entry => (string?)entry!["n"] == name)!;
        (entry["sz"], entry["crc"], entry["h"]) = (info.Length, info.Crc, info.Hash.ToString());
        File.WriteAllBytes(manifestFile, StringUtil.Compress(manifest.ToJsonString()));
    }
}
