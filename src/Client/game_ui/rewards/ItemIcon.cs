using Engine;
using Game.Items;

/// <summary>The small picture of an item. It shows nothing until that has come.</summary>
public sealed class ItemIcon : Picture
{
    /// <param name="item">What to show.</param>
    /// <param name="loaded">Called when the picture is there, or known to be missing.</param>
    public void Show(Item item, Action? loaded = null)
    {
        Enabled = false;
        var show = Expect();
        item.LoadSprite(() =>
        {
            show(item.Sprite);
            loaded?.Invoke();
        });
    }
}
