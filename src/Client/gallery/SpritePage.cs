/*
 * Copies the tile template for each sprite in the open bundles whose asset name starts with one of
 * the prefixes, upper and lower case being different.
 */
using Engine;

namespace Brannock.Gallery;

/// <summary>Shows every sprite whose name begins in a certain way.</summary>
public class SpritePage : GalleryPage
{
    [Fill]
    private string[] prefix;

    [Fill]
    private SceneObject tiles;

    [Fill]
    private SpriteTile tile;

    protected override void OnCreated()
    {
        var sprites = Bundle.Open.SelectMany(bundle => bundle.AssetNames).Where(name => Array.Exists(prefix, start => name.StartsWith(start, StringComparison.Ordinal)));
        // A name that several bundles hold gets one tile, and names for which no sprite is found
        // drop out at OfType.
        foreach (var sprite in sprites.Distinct().Select(Bundle.Find<Sprite>).OfType<Sprite>())
            ((SpriteTile)tile.CopyObject(tiles)).Show(sprite);
    }
}
