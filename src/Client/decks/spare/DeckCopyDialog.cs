/*
 * Shows the deck places as numbered buttons, one page at a time. ShowPage assigns the same buttons
 * to other places on each turn, and Confirm asks once more before the dialog closes with the
 * zero-based place.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Decks;

/// <summary>Asks by numbers alone where the deck in the place "srcIndex" is to be copied. Yes comes with "dstIndex".</summary>
public sealed class DeckCopyDialog : CommonDialog
{
    [Fill]
    private List<UIDeckCopyButton> DeckCopyButtons = [];

    [Fill]
    private ButtonBase PrevButton, NextButton;

    private int dispPage;

    /// <summary>
    /// Rounds up: 12 places on 5 buttons give (12 + 4) / 5 = 3 pages. Needs at least one button.
    /// </summary>
    private int DispPageMax => (GameDatabase.DeckList.MaxNum + DeckCopyButtons.Count - 1) / DeckCopyButtons.Count;

    public override void OnNoClicked() => DialogClose(DialogResult.None, null);

    protected override void onStart()
    {
        PrevButton.Show(DispPageMax > 1);
        NextButton.Show(DispPageMax > 1);
        // Adding DispPageMax - 1 steps back without going negative: from page 0 of 3, (0 + 2) % 3
        // opens page 2.
        PrevButton.SetClickCallback(() => ShowPage((dispPage + DispPageMax - 1) % DispPageMax));
        NextButton.SetClickCallback(() => ShowPage((dispPage + 1) % DispPageMax));
        ShowPage(0);
    }

    private void ShowPage(int page)
    {
        dispPage = page;
        foreach (var (i, button) in DeckCopyButtons.Index())
        {
            // On page 2 with 5 buttons, slots run from 10 to 14; with 12 places the last three are
            // disabled.
            var slot = page * DeckCopyButtons.Count + i;
            button.Initialize(slot < GameDatabase.DeckList.MaxNum, slot == ScreenData.GetValue<int>("srcIndex"), slot + 1);
            button.SetClickCallback(() => Confirm(slot), true);
        }
    }

    /// <summary>
    /// Without a Yes this dialog stays open for another choice.
    /// </summary>
    private void Confirm(int slot) => ScreenManager.RootParentScreenManager()?.DisplayDialog("DeckCopyConfirmDialog", null, ScreenOption.OnScreen, answer =>
    {
        if (answer.GetDialogResult()?.Result == DialogResult.Yes)
            DialogClose(DialogResult.Yes, ScreenData.Of(("dstIndex", slot)));
    });
}
