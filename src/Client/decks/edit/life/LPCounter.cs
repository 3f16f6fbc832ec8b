using Engine;
using Game.Decks;

/// <summary>The life points of the deck under edit. It knows a new total at once, and can show the way there step by step.</summary>
public sealed class LPCounter : Component
{
    /// <summary>What a deck without shields has.</summary>
    public const int INIT_LP = 1;

    [Fill]
    public Label LPText { get; private set; }

    public int LP { get; private set; } = INIT_LP;

    /// <summary>The part of the last change that is not shown yet.</summary>
    public int DiffLP { get; private set; }

    /// <param name="uiShields">The deck's shield slots.</param>
    /// <param name="updateView">Whether the total is shown at once; else the one before is, until the steps have been made.</param>
    public void Calc(IEnumerable<DeckUIShield> uiShields, bool updateView)
    {
        var total = INIT_LP + uiShields.Sum(slot => slot.Shield?.MaxLife ?? 0);
        (LP, DiffLP) = (total, updateView ? 0 : total - LP);
        SetText(LP - DiffLP);
    }

    public void UpdateViewSteps()
    {
        DiffLP -= Math.Sign(DiffLP);
        SetText(LP - DiffLP);
    }

    public void SetText(int value) => LPText.Text = $"{value}";
}
