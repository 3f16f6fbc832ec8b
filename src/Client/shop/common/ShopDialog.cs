using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

namespace Game.Shop;

/// <summary>What the shop's dialogs have in common: they lead to each other, and the back key cancels them.</summary>
public abstract class ShopDialog : ScreenBase
{
    protected override void OnBack() => Cancel();

    /// <summary>Has those of the buttons that the template has do one thing.</summary>
    protected static void OnClick(ButtonBase.OnClickCallback action, params ReadOnlySpan<ButtonBase?> buttons)
    {
        foreach (var button in buttons)
            button?.SetClickCallback(action, true);
    }

    /// <summary>The player leaves without doing anything.</summary>
    protected virtual void Cancel() => Answer(null);

    /// <summary>Reports to the opener, where there is something to report, and closes.</summary>
    protected void Answer(ScreenResultBase? result)
    {
        if (!this.Exists())
            return;
        if (result is not null)
            screenCallback?.Invoke(result);
        CloseScreen();
    }

    /// <summary>After Yes another dialog follows, so this one goes without its animation.</summary>
    protected void DialogClose(DialogResult result, ScreenData? data)
    {
        if (result == DialogResult.Yes)
            SetPopupType(PopupType.None);
        Answer(new DialogResultData(result, data));
    }

    /// <summary>Opens a dialog over this one.</summary>
    protected void Open(string dialog, ScreenData? data, Action<ScreenResultBase>? onAnswer = null)
    {
        if (this.Exists())
            ScreenManager.DisplayDialog(dialog, data, ScreenOption.OnScreen, onAnswer);
    }
}
