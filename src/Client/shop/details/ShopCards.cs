using Brannock.ScreenManagement;
using Game.Cards;

namespace Game.Shop;

/// <summary>The cards and shields that the shop names by their ids; null for one that the game does not know.</summary>
public static class ShopCards
{
    public static UICardData? Card(int? id) => GameUtility.Card(id) is { } card ? new UICardData(card) : null;

    public static UICardData? Shield(int id) => GameUtility.Shield(id) is { } shield ? new UICardData(shield) : null;

    /// <summary>Opens the dialog that tells all about one.</summary>
    /// <param name="manager">Where.</param>
    /// <param name="card">A card or a shield.</param>
    /// <param name="family">What the dialog's name begins with.</param>
    /// <param name="onClosed">Runs when the player has left it.</param>
    public static void ShowDetail(ScreenManager manager, UICardData card, string family = "Shop", Action? onClosed = null)
    {
        var (dialog, data) = card.Type == CardType.Shield
            ? ("ShieldDetailDialog", ShieldParameterDialog.CreateScreenData(card.MasterShieldId))
            : ("CardDetailDialog", CardParameterDialog.CreateScreenData(card.MasterId));
        data.SetValue("hideSelectButton", true);
        manager.DisplayDialog(family + dialog, data, ScreenOption.OnScreen, _ => onClosed?.Invoke());
    }

    /// <summary>The shop's details have pages only where "is_pager" asks for them.</summary>
    public static void LimitPaging(this ParameterDialogBase dialog, ScreenData data)
    {
        if (data.GetValue<bool>("is_pager"))
            return;
        dialog.PrevButton.Show(false);
        dialog.NextButton.Show(false);
    }
}
