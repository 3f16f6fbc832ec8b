/*
 * Puts a sprite and its shortened name into one tile.
 */
using Engine;

namespace Brannock.Gallery;

/// <summary>A sprite with its name.</summary>
public class SpriteTile : Component
{
    [Fill]
    private Picture iconImage;

    [Fill]
    private Label nameText;

    public void Show(Sprite sprite)
    {
        iconImage.Sprite = sprite;
        // Drops all up to the first slash: "a/b/c" becomes "b/c". Without a slash IndexOf gives
        // -1, and the whole name stays.
        nameText.Text = sprite.Name[(sprite.Name.IndexOf('/') + 1)..];
    }
}
