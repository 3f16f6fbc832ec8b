/*
 * Collects a code in the number input, has it confirmed in a second dialog and sends it. Confirm
 * runs when the input ends and, on Yes, hands the joined digits to Redeem and closes this dialog.
 * Redeem is static and reports through Tell, so its outcome needs nothing of this instance.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Brannock.Utility;
using Engine;
using Game.Const;
using Requests.Http;

/// <summary>Takes a serial code digit by digit. The call and what it comes to outlive the dialog.</summary>
public sealed class SerialCodeDialog : ScreenBase
{
    [Fill] private ButtonBase Background;
    [Fill] private NumberInputUI NumberInputUI;

    protected override void OnStarted()
    {
        Background.SetClickCallback(CloseScreen);
        NumberInputUI.OnCloseClickEvent += CloseScreen;
        NumberInputUI.EditEndEvent += Confirm;
    }

    private static void Redeem(string code)
    {
        ApiCall? call = null;
        // The variable is declared first because the handler inside the initializer reads the
        // error message from the call itself. Only the result Other is taken here; for others the
        // handler returns false and shows nothing.
        call = new ApiCall(GameUrlBuilder.SerialCode.Input(), new SerialCodeSendData(code))
        {
            Takes = result => ApiErrorHandler.WithoutDetails(result) == HttpRequestResult.Other && TellRefusal(call!.ErrorMessage),
        };
        call.Send(() =>
        {
            GameDatabase.Badge.SetBadge(GameBadgeType.Present, true);
            Tell(Localization.Get("Dialog/Description4"), "Common/common_133");
        });
    }

    /// <summary>One dialog tells both that the code is refused and why.</summary>
    private static bool TellRefusal(string? reason)
    {
        // Without a reason the text would end in a line break, which the trim removes.
        Tell($"{Localization.Get("SerialCode/serialcode_4")}\n{reason}".TrimEnd(), "Detail/Detail_24");
        return true;
    }

    private static void Tell(string message, string buttonTerm) =>
        ConfirmDialog.ShowYesDialog(Localization.Get("Common/common_120"), message, Localization.Get(buttonTerm), null);

    private void Confirm(string[] digits)
    {
        if (digits.Length != SerialCodeConst.Length)
            return;
        var data = ScreenData.Of(("result", digits));
        ScreenManager.DisplayDialog(DialogConst.SERIAL_CODE_CONFIRM_DIALOG, data, ScreenOption.OnScreen, result =>
        {
            // An answer other than Yes leaves the input open.
            if (result.GetDialogResult()?.Result != DialogResult.Yes)
                return;
            // Joined as text, so "0", "4", "2" becomes "042" and keeps its leading zero.
            Redeem(string.Concat(digits));
            CloseScreen();
        });
    }
}
