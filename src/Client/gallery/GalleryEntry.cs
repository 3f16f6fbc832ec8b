/*
 * Fills one entry of the index from a page's texts and icon, and gives its button the action that
 * opens the page.
 */
using Engine;

namespace Brannock.Gallery;

/// <summary>A page's place in the index.</summary>
public class GalleryEntry : Component
{
    [Fill]
    private Label titleText;

    [Fill]
    private Label noteText;

    [Fill]
    private Picture iconImage;

    [Fill]
    private Button button;

    public void Show(GalleryPage page, Action open)
    {
        SceneObject.Name = page.Name;
        titleText.Text = page.Title;
        noteText.Text = page.Note;
        // A page without an icon leaves the sprite that the template brought.
        iconImage.Sprite = page.Icon ?? iconImage.Sprite;
        button.Clicked.Add(open);
    }
}
