using Engine;
using Game.Items;

/// <summary>The picture of one of several items, with a stamp for when they have been earned.</summary>
public sealed class UIItem : Component
{
    private List<Item> items = [];

    [Fill]
    private Picture ItemImage;

    [Fill]
    private Label? NumText;

    [Fill]
    private SceneObject Stamp;

    public void Initialize(List<Item> items) => this.items = items;

    public void SetStamp() => Stamp.SetActive(true);

    /// <summary>Nothing for an index without an item.</summary>
    public void LoadAndSetSprite(int index) => items.ElementAtOrDefault(index)?.LoadSprite(() => SetSprite(index));

    public void SetSprite(int index)
    {
        ItemImage.Sprite = items[index].Sprite;
        NumText?.Text = items[index].ToNumText();
    }

    protected override void OnCreated() => Stamp.SetActive(false);
}
