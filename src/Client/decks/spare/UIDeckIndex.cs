/*
 * Lets the player choose a deck by number on two pages that share five toggles, renumbered by
 * ShowPage. Init has to run first, since SetCallback and SetDeckButtonOn work on the toggles it
 * makes. Turning a page also chooses a deck, so the callback can hear of a choice without a tap on
 * a number.
 */
using Engine;

namespace Game.Decks;

/// <summary>A compact choice among ten decks at most, five at a time.</summary>
public sealed class UIDeckIndex : Component
{
    private const int PageSize = 5;

    private readonly List<UIDeckButton> deckButtonToggles = [];

    [Fill]
    private UIDeckButton UIDeckButton;

    [Fill]
    private ToggleGroup DeckButtonParent;

    [Fill]
    private Button NextButton, PrevButton;

    public void Init(Action? initEndCallback)
    {
        for (var i = 0; i < PageSize; i++)
        {
            var toggle = (UIDeckButton)UIDeckButton.CopyObject(DeckButtonParent.SceneObject);
            toggle.SetToggleGroup(DeckButtonParent);
            deckButtonToggles.Add(toggle);
        }

        NextButton.Clicked.Add(() => TurnTo(1));
        PrevButton.Clicked.Add(() => TurnTo(0));
        ShowPage(0);
        initEndCallback?.Invoke();
    }

    /// <summary>The callback hears the number of each deck that is chosen.</summary>
    public void SetCallback(Action<int> callback) => deckButtonToggles.ForEach(toggle => toggle.SetValueChangedCallback(isOn =>
    {
        if (isOn)
            callback(toggle.DeckNumber);
    }));

    /// <summary>
    /// Takes a number from 1 to 10 and ignores others. For 7 it turns to the second page, where (7
    /// - 1) % 5 = 1 picks the second toggle.
    /// </summary>
    public void SetDeckButtonOn(int number)
    {
        if (number is < 1 or > 2 * PageSize)
            return;
        if (number > PageSize)
            TurnTo(1);
        deckButtonToggles[(number - 1) % PageSize].SetToggleValue(true);
    }

    /// <summary>Chooses the deck that is next to the page before.</summary>
    private void TurnTo(int page)
    {
        ShowPage(page);
        // Turning forward picks deck 6, the first toggle; turning back picks deck 5, the last.
        var nearest = deckButtonToggles[page == 0 ? ^1 : 0];
        // The toggle may be on already for its former number; switching it off first makes the
        // next line a real change.
        nearest.SetToggleValue(false);
        nearest.SetToggleValue(true);
    }

    private void ShowPage(int page)
    {
        NextButton.SceneObject.SetActive(page == 0 && GameDatabase.DeckList.MaxNum > PageSize);
        PrevButton.SceneObject.SetActive(page > 0);
        // Toggle 0 on page 1 gets index 5 and so shows 6.
        foreach (var (i, toggle) in deckButtonToggles.Index())
            toggle.SetDeckIndexAndText(page * PageSize + i);
    }
}
