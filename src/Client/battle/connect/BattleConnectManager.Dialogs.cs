using Brannock.ScreenManagement;
using Engine;

/// <summary>The questions on the way into a room.</summary>
public sealed partial class BattleConnectManager
{
    /// <param name="selectCallback">Gets the id of the chosen deck.</param>
    /// <param name="closeCallback">Runs when the player chooses none.</param>
    public static void ShowSelectDeckDialog(Action<int> selectCallback, Action? closeCallback)
    {
        // After a resumed battle, its retry is here before the home screen has made the decks.
        if (GameDatabase.DeckList.IsImporting)
        {
            Timer.After(0, () => ShowSelectDeckDialog(selectCallback, closeCallback), UIManager.MainScreenManager);
            return;
        }

        var data = new ScreenData();
        data.SetValue("CommonDialogData", new CommonDialogData { YesButtonText = Localization.Get("Common/common_103") });
        UIManager.MainScreenManager?.DisplayDialog("DeckSelectDialog", data, ScreenOption.OnScreen, result =>
        {
            if (result.GetDialogResult()?.Result != DialogResult.Yes || GameDatabase.DeckList.ActiveDeck is not { } deck)
            {
                closeCallback?.Invoke();
                return;
            }

            GameDatabase.Player.SetBattleDeckIndex(GameDatabase.DeckList.ActiveDeckIndex);
            selectCallback(deck.ID);
        });
    }

    /// <summary>Asks the host of a private room whether they will play against the guest.</summary>
    public static void ShowAllowJoinDialog(Action selectCallback, Action noCallback, string guestName, int guestLevel)
    {
        SoundUtils.PlaySE.Join();
        BattleDialogs.Ask("Versus/Versus21", Localization.Format("Versus/Versus22", guestLevel, guestName), answer => (answer == true ? selectCallback : noCallback)());
    }

    /// <summary>Tells the guest that the host is being asked; the start of the battle closes it, unless the guest withdraws before.</summary>
    public static void ShowWaitJoinDialog()
    {
        var data = BattleDialogs.Texts("Versus/Versus21", Localization.Get("Versus/Versus23"));
        data.SetValue("can_cancel", true);
        UIManager.Instance?.FrontDialogManager?.DisplayDialog("WaitDialog", data, ScreenOption.OnScreen, _ => Private.Withdraw());
    }
}
