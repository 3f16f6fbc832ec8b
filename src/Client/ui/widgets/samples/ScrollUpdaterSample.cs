using Engine;

namespace Brannock.ScrollView;

/// <summary>A sample of an item: it shows its number and, for numbers as data, the icon of that number.</summary>
public class ScrollUpdaterSample : Component, IScrollUpdater
{
    private const int IconCount = 30;

    [Fill]
    private Label? text;

    [Fill]
    private Picture? image;

    /// <summary>Icons named "icon001" and so on.</summary>
    [Fill]
    private List<Sprite> icons = [];

    public void SetActive(bool value) => SceneObject.SetActive(value);

    public void OnSetupItems(Action<int>? callback)
    {
    }

    public void OnUpdateItems(ScrollData scrollData, int index)
    {
        if (text is not null)
            text.Text = $"{index + 1}";
        if (image is null || scrollData is not IntScrollData { Count: > 0 } numbers)
            return;
        var name = $"icon{numbers.GetDataAs(Math.Abs(index) % Math.Min(IconCount, numbers.Count)) + 1:000}";
        image.Sprite = icons.Find(icon => icon.Name == name);
    }
}
