using Engine;
using Game.Decks;

namespace Game.DeckEdit;

/// <summary>Takes the taps on the deck under edit in one <see cref="CardEditMode"/>. A slot has switched itself on or off before.</summary>
public abstract class CardEditController : ControllerBase
{
    protected CardEditData? editData;

    private static CardEditController? activeController;

    private CardEditMode editMode;

    protected static DeckEditManager Manager => DeckEditManager.Instance!;

    /// <summary>Switches to a mode and answers its controller; null for a mode without one.</summary>
    public static CardEditController? GetController(CardEditMode mode, ControlObject controlObject)
    {
        if (activeController?.editMode == mode)
        {
            activeController.SetControlObject(controlObject);
            return activeController;
        }

        CardEditController? next = mode switch
        {
            CardEditMode.Exchange => new CardExchanger(),
            CardEditMode.Insert => new CardInserter(),
            CardEditMode.Eraser => new CardEraser(),
            _ => null,
        };
        if (next is null)
        {
            Log.Error("[CardEditController]: controller is not defined!");
            return null;
        }

        next.editMode = mode;
        next.SetControlObject(controlObject);

        // Active before it enters: what it does there may ask for the same mode again.
        var old = activeController;
        activeController = next;
        if (old is null)
            return next;
        old.OnExitController();
        next.OnEnterController(old.editData);
        return next;
    }

    public static void ClearEditData() => activeController?.editData = null;

    /// <summary>When an edit page goes, so that no controller is left with its slots.</summary>
    public static void Forget(ControlObject controlObject)
    {
        if (activeController?.ControlObject == controlObject)
            activeController = null;
    }

    public abstract void ClickShield(int index, IReadOnlyList<DeckUIShield> shields);

    public abstract void ClickCard(int index, IReadOnlyList<DeckUICard> cards);

    /// <summary>Brings a change that is still being shown to its end.</summary>
    public virtual void Finish()
    {
    }

    protected virtual void OnEnterController(CardEditData? editData)
    {
    }

    protected virtual void OnExitController()
    {
    }

    /// <summary>Whether a tapped slot only flashes, or stays chosen.</summary>
    protected void SetSlotsFlash(bool flashes)
    {
        UIDeck.SetOffAll();
        UIDeck.ForEachSlot(slot => slot.EffectOffTimer = flashes ? 0 : -1);
    }
}
