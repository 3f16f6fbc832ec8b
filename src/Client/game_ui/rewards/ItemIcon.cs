using Engine;
using Game.Items;

/// <summary>The small picture of an item. It shows nothing until that has come, and never the picture of an earlier item.</summary>
public sealed class ItemIcon : Component
{
    private Item? shown;

    private Picture Picture => GetComponent<Picture>()!;

    /// <param name="item">What to show.</param>
    /// <param name="loaded">Called when the picture is there, or known to be missing.</param>
    public void Show(Item item, Action? loaded = null)
    {
        shown = item;
        SetSprite(null);
        item.LoadSprite(() =>
        {
            if (IsDestroyed || shown != item)
                return;
            SetSprite(item.Sprite);
            loaded?.Invoke();
        });
    }

    public void SetSprite(Sprite? sprite)
    {
        Picture.Sprite = sprite;
        Picture.Enabled = sprite is not null;
    }
}
