/*
 * Takes the id and password of a transfer key and looks up the account they open. A change to
 * either field runs OnTyped, which lets the accept button work only while both parts are filled.
 * Accept hands the key to DataLinkage.ConfirmNewUserInfo, and Confirm passes key and account on to
 * the next dialog.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Const;

/// <summary>On the new device: takes the key of the account.</summary>
public sealed class DataLinkageInputDialog : DataLinkageDialog
{
    [Fill]
    private ButtonBase acceptButton;

    [Fill]
    private InputField userIdInput;

    [Fill]
    private InputField passwordInput;

    private LinkageData Typed => new(userIdInput.Text.Trim(), passwordInput.Text.Trim());

    /// <summary>
    /// Typed trims both texts, so a field of blanks counts as empty.
    /// </summary>
    private bool IsComplete => Typed is { LinkageId.Length: > 0, LinkagePassowrd.Length: > 0 };

    public override void OnInitialize(ScreenData screenData)
    {
        base.OnInitialize(screenData);
        acceptButton.Disable();
        acceptButton.SetClickCallback(Accept);
        userIdInput.Changed.Add(OnTyped);
        passwordInput.Changed.Add(OnTyped);
    }

    /// <summary>Whoever has copied the key as a whole pastes it into either field.</summary>
    private void OnTyped(string text)
    {
        // Both fields are filled before IsComplete reads them again below, so one paste can enable
        // the button.
        if (LinkageData.FindIn(text) is { } key)
            (userIdInput.Text, passwordInput.Text) = (key.LinkageId, key.LinkagePassowrd);
        acceptButton.ToggleInteractable(IsComplete);
    }

    private void Accept()
    {
        if (!IsComplete)
            return;
        // Blocks further input while the lookup runs; Confirm lifts the block even when no player
        // was found.
        SetCanvasInteractable(false);
        DataLinkage.ConfirmNewUserInfo(Typed, Confirm, CloseScreen);
    }

    private void Confirm(LinkageData key, LinkagePlayerInfo? player)
    {
        SetCanvasInteractable(true);
        if (player is not null)
            Open(DialogConst.DATA_LINKAGE_CONFIRM_INFO_DIALOG, ScreenData.Of(("linkage_data", key), ("linkage_player_info", player)));
    }
}
