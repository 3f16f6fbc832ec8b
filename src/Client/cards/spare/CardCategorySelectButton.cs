/*
 * Hands the pop-up one callback at start. A choice made there changes the optional label first and
 * then reaches the subscribers; a click only opens the pop-up.
 */
using Brannock.UI;
using Engine;
using Game.Cards;

namespace Game.CardFilter;

/// <summary>Opens a <see cref="CardCategoryPopUp"/> and names what was chosen there.</summary>
public sealed class CardCategorySelectButton : ButtonBase
{
    [Fill]
    public CardCategoryPopUp CategoryPopUp;

    [Fill]
    public SortCategoryObjectController? CategoryText;

    public event Action<SortCategory>? OnValueChanged;

    /// <summary>
    /// Adds to the callbacks already there, so passing the same one twice makes it run twice.
    /// </summary>
    public void Init(Action<SortCategory> callback) => OnValueChanged += callback;

    protected override void onStart()
    {
        base.onStart();
        CategoryPopUp.Init(category =>
        {
            CategoryText?.ChangeDisplay(category);
            OnValueChanged?.Invoke(category);
        });
        SetClickCallback(() => UIManager.Instance?.PopupObjAutoHide(CategoryPopUp.SceneObject));
    }
}
