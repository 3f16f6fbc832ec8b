/*
 * Sets the edit page's widgets to their starting state and passes the manager's calls on to them.
 * Initialize has to run first, since the widgets are reached through the ControlObject that it
 * stores. SetSelectedArea works out from the deck view how many more copies can be placed.
 */
using Game.Cards;
using Game.Const;

namespace Game.DeckEdit;

/// <summary>The manager's handle on the widgets of the edit page.</summary>
public sealed class DeckEditObjectController : ControllerBase, IDisposable
{
    public void Initialize(ControlObject controlObject)
    {
        SetControlObject(controlObject);
        SetDefault();
    }

    /// <summary>Nothing is chosen, and no switch is on.</summary>
    public void SetDefault()
    {
        UIDeck.SetOffAll();
        CardOutButton.SetToggleValue(false);
        CardParamsButton.SetToggleValue(false);
        SelectedArea.Initialize();
    }

    public void ShowAllCardParams(bool value)
    {
        UIDeck.ShowAllCardParams(value);
        SelectedArea.ShowCardParams(value);
    }

    public void SetDeckNameText(string text) => DeckNameText.Text = text;

    /// <summary>Hands the player as many copies as they own and the deck has room for.</summary>
    public void SetSelectedArea(IShield shield)
    {
        // Room is counted by base id, so printings that share one use up the same limit, but
        // available copies by printing. With a limit of 3 and 2 in the deck, room would be 1, and
        // 4 available copies would be cut to 1.
        var room = DeckConst.DeckShieldLimit - GetUIShieldCountInDeckByBaseId(shield.BaseId);
        SelectedArea.SetShield(shield, Math.Min(UIDeck.NumOfAvailableShield(shield.MasterShieldId), room), room);
    }

    /// <inheritdoc cref="SetSelectedArea(IShield)"/>
    public void SetSelectedArea(ICard card)
    {
        var room = DeckConst.DeckCardLimit - GetUICardCountInDeckByBaseId(card.BaseId);
        SelectedArea.SetCard(card, Math.Min(UIDeck.NumOfAvailableCard(card.MasterId), room), room, CardParamsButton);
    }

    public int GetUIShieldCountInDeckByBaseId(int baseId) => UIDeck.GetUIShieldCountByBaseId(baseId);

    public int GetUICardCountInDeckByMasterId(int masterId) => UIDeck.GetUICardCountByMasterId(masterId);

    public int GetUICardCountInDeckByBaseId(int baseId) => UIDeck.GetUICardCountByBaseId(baseId);

    public void InvokeDeckShieldClickEvent(int index) => UIDeck.GetShield(index).DoClick();

    public void InvokeDeckCardClickEvent(int index) => UIDeck.GetCard(index).DoClick();

    public void Dispose()
    {
        // The manager's Initialize put its callback on this switch.
        CardOutButton.RemoveAllValueChangedCallback();
        CardEditController.Forget(ControlObject);
    }
}
