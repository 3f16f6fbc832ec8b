using Brannock.UI;
using Engine;
using Game.Decks;

namespace Game.DeckEdit;

/// <summary>The widgets of the edit page.</summary>
[Fill]
public sealed class ControlObject
{
    public UIDeck UIDeck { get; set; }

    public SelectedArea SelectedArea { get; set; }

    public LPCounter LPCounter { get; set; }

    public Label DeckNameText { get; set; }

    public DeckNumberButton DeckNumberButton { get; set; }

    /// <summary>While it is on, a tap empties a slot.</summary>
    public ToggleBase CardOutButton { get; set; }

    public ButtonBase ResetButton { get; set; }

    public ButtonBase BeginnerButton { get; set; }

    /// <summary>While it is on, cards show their numbers.</summary>
    public ToggleBase CardParamsButton { get; set; }
}
