/*
 * Defines the build step that writes the decks as JSON only, and each other master table twice: as
 * JSON and, with an underscore before its name, inside a bundle under the master manifest.
 */
using Content.Building;
using Engine;

namespace Content.Master;

internal sealed class TableSteps : IStepSet
{
    public IEnumerable<Step> Steps =>
    [
        new("tables", ["Master", "tables", "Sounds/Voices/CardVoices.cs", "../Server/Battle/Scripts"], output =>
        {
            output.Write("tables/deck.json", MasterTables.Decks);
            foreach (var (name, table) in new MasterTables().All)
            {
                output.Write($"tables/{name}.json", table);
                var bundle = new BundleWriter();
                bundle.AddBytes("_" + name, table);
                output.WriteBundle(name, bundle, Manifests.Master);
            }
        }),
    ];
}
