using Brannock.UI;
using Game.Cards;

namespace Game.CardFilter;

/// <summary>A button that tells the category whose name its object bears.</summary>
public sealed class CardCategoryButton : ButtonBase
{
    public event Action<SortCategory>? OnClicked;

    public void SetCallback(Action<SortCategory> callback) => OnClicked += callback;

    protected override void onClick()
    {
        base.onClick();
        OnClicked?.Invoke(Enum.Parse<SortCategory>(Name));
    }
}
