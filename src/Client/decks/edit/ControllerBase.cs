using Brannock.UI;
using Engine;
using Game.Decks;

namespace Game.DeckEdit;

/// <summary>What works on the widgets of the edit page.</summary>
public abstract class ControllerBase
{
    public ControlObject ControlObject { get; private set; } = null!;

    public UIDeck UIDeck => ControlObject.UIDeck;

    public SelectedArea SelectedArea => ControlObject.SelectedArea;

    public LPCounter LPCounter => ControlObject.LPCounter;

    public Label DeckNameText => ControlObject.DeckNameText;

    public DeckNumberButton DeckNumberButton => ControlObject.DeckNumberButton;

    public ToggleBase CardOutButton => ControlObject.CardOutButton;

    public ButtonBase ResetButton => ControlObject.ResetButton;

    public ButtonBase BeginnerButton => ControlObject.BeginnerButton;

    public ToggleBase CardParamsButton => ControlObject.CardParamsButton;

    public void SetControlObject(ControlObject controlObject) => ControlObject = controlObject;

    /// <summary>Shows the deck's life points at once.</summary>
    public void UpdateLPCounter() => LPCounter.Calc(UIDeck.UIShields, true);

    /// <summary>Counts a copy that was placed from the selected area.</summary>
    public void UpdateSelectedAreaCounter() => SelectedArea.UpdateCounter();

    /// <summary>Lets slots that have got other cards follow the switch for the numbers.</summary>
    public void UpdateCardParams() => UIDeck.ShowAllCardParams(CardParamsButton.IsOn);
}
