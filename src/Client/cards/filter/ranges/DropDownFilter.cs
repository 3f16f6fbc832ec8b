using System.Globalization;
using Brannock.UI;
using Engine;

namespace Game.CardFilter;

/// <summary>One end of a range.</summary>
public sealed class DropDownFilter : Rtx_DropDownBase
{
    [Fill]
    public Picture? FilterImage;

    [Fill]
    public Label? FilterText;

    /// <summary>The number of a card that a drop-down is about.</summary>
    public enum FilterCategory
    {
        None,
        Level,
        HP,
        Attack,
        Defense,
        Speed,
        Range,
    }

    public int Id { get; private set; }

    public FilterCategory Category { get; private set; }

    /// <summary>The chosen number; none before there is any to choose.</summary>
    public int? Number => int.TryParse(CaptionText, CultureInfo.InvariantCulture, out var number) ? number : null;

    public void SetId(int id) => Id = id;

    public void SetText(string text) => FilterText?.Text = text;

    public void SetSprite(Sprite? sprite) => FilterImage?.Sprite = sprite;

    public void SetFilterCategoryByGameObjectName() => Category = Enum.Parse<FilterCategory>(Name);
}
