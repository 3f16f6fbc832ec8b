using Brannock.AdvScroll;
using Engine;

namespace Brannock.Gallery;

/// <summary>Shows the item of a number: its sign and gauge follow from the number.</summary>
public class GalleryRow : AdvScrollUpdaterBase
{
    [Fill]
    private Label nameText;

    [Fill]
    private Label noteText;

    [Fill]
    private Picture signImage;

    [Fill]
    private Picture filling;

    [Fill]
    private Sprite[] signs;

    protected override void onUpdate(int index, AdvScrollData scrollData)
    {
        var item = scrollData.GetData<GalleryItem>(index)!;
        nameText.Text = item.Name;
        noteText.Text = item.Note;
        signImage.Sprite = signs[item.Number % signs.Length];
        filling.FillAmount = item.Number * 37 % 100 / 100f;
    }
}
