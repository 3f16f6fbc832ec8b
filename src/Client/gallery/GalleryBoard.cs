/*
 * Answers a touch on a tile with one shared burst of particles moved to it and a short flash of
 * the tile's color.
 */
using System.Numerics;
using Engine;

namespace Brannock.Gallery;

/// <summary>Lights up the tiles that are touched.</summary>
public class GalleryBoard : Component
{
    private static readonly Color lit = new(0.94f, 0.77f, 0.38f);

    [Fill]
    private Particles burst;

    public void Touch(SceneObject tile)
    {
        burst.Transform.Position = tile.Transform.Position + new Vector3(0, 0.2f, 0);
        // Switched off first, so that switching on is a real change even while the burst is still
        // active from the last touch.
        burst.SceneObject.SetActive(false);
        burst.SceneObject.SetActive(true);
        var box = tile.GetComponent<Box3D>()!;
        // A second touch during the flash would otherwise leave two tweens writing the same color.
        Tween.KillAll(box, true);
        Tween.To(box, static box => box.Color, static (box, value) => box.Color = value, lit, 0.15f).BackAndForth(2);
    }
}
