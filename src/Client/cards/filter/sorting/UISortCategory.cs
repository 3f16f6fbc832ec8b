using Brannock.UI;
using Engine;
using Game.Cards;

namespace Game.CardFilter;

/// <summary>The line of a filter dialog in which the player chooses what to sort by: by rarity until they do.</summary>
public sealed class UISortCategory : PopUpPanel
{
    [Fill]
    public ToggleGroupBase ToggleGroupBase;

    [Fill]
    private Label defaultDisplayText;

    [Fill]
    private DisplayFilter displayFilter;

    public SortCategory SortCategory { get; private set; } = SortCategory.Rarity;

    public void Initialize()
    {
        SetupPopUp();
        displayFilter.SetText(defaultDisplayText.Text);
        ToggleGroupBase.OnActiveToggleChanged += toggle =>
        {
            var chosen = (ToggleSort)toggle;
            SortCategory = chosen.SortCategory;
            displayFilter.SetText(chosen.DisplayText.Text);
        };
    }
}
