/*
 * Offers the one step that turns the master tables into bundles, one for each table and language,
 * with the Japanese tables also written as JSON files.
 */
using Content.Building;
using Engine;

namespace Content.Tables;

internal static class TableSteps
{
    /// <summary>The source of bundles that master tables belong to.</summary>
    private const string Source = "master";

    public static IEnumerable<Step> All =>
    [
        new("tables", ["tables"], output =>
        {
            foreach (var (name, table) in new MasterTables("ja").All)
            {
                output.Write($"tables/{name}.json", table);
                output.WriteBundle(name, Bundle(name, table), Source);
            }

            // The folder in front keeps these bundles apart from the Japanese ones, as both go by
            // the table's name.
            foreach (var (name, table) in new MasterTables("en").All)
                output.WriteBundle("en/" + name, Bundle(name, table), Source);
        }),
    ];

    private static BundleWriter Bundle(string name, byte[] table)
    {
        var bundle = new BundleWriter();
        bundle.AddBytes("_" + name, table);
        return bundle;
    }
}
