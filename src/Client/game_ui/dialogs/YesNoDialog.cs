/*
 * Asks a question whose texts, warning colours and closing behaviour come from the screen data.
 * StartLoading wires the buttons, and their presses run through AnswerOnce, which disables the
 * buttons and passes the word to KeyedDialog.Answer. The close button and the background give the
 * same answer, "Close".
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>Asks the player something. One of its buttons can be pressed, once.</summary>
public sealed class YesNoDialog : KeyedDialog
{
    [Fill]
    public ButtonBase? YesButton { get; private set; }

    [Fill]
    public ButtonBase? NoButton { get; private set; }

    [Fill]
    public ButtonBase? CloseButton { get; private set; }

    [Fill]
    public ButtonBase? Background { get; private set; }

    /// <inheritdoc cref="OkDialog.IsYesActionDestroy"/>
    public bool IsYesActionDestroy { get; private set; }

    /// <inheritdoc cref="OkDialog.IsYesActionDestroy"/>
    public bool IsNoActionDestroy { get; private set; }

    /// <inheritdoc cref="OkDialog.IsYesActionDestroy"/>
    public bool IsCloseActionDestroy { get; private set; }

    public override void StartLoading(ScreenData screenData)
    {
        // A missing text arrives as null, so the template's own wording stays; OkDialog would
        // blank it instead.
        Show(TitleText, screenData.GetValue<string>("title_text"));
        Show(MainText, screenData.GetValue<string>("main_text"));
        IsYesActionDestroy = screenData.GetValue<bool>("is_yes_destroy");
        IsNoActionDestroy = screenData.GetValue<bool>("is_no_destroy");
        IsCloseActionDestroy = screenData.GetValue<bool>("is_close_destroy");
        Listen(YesButton, () => AnswerOnce("Yes", IsYesActionDestroy));
        Listen(NoButton, () => AnswerOnce("No", IsNoActionDestroy));
        Listen(CloseButton, Close);
        Listen(Background, Close);
        // The two danger flags are independent, so either button, both or neither can be marked.
        if (screenData.GetValue<bool>("is_dangerous"))
            YesButton?.ShowDanger();
        if (screenData.GetValue<bool>("is_no_dangerous"))
            NoButton?.ShowDanger();
        CloseButton?.SetActive(screenData.GetValue<bool>("is_active_close_button"));
        FinishLoading();
    }

    private void Close() => AnswerOnce("Close", IsCloseActionDestroy);

    /// <summary>
    /// With stays false, a press on yes reports "Yes", closes the dialog and then reports
    /// "Destroy". With stays true only "Yes" is reported, and the opener has to close the dialog,
    /// whose buttons remain disabled.
    /// </summary>
    private void AnswerOnce(string result, bool stays)
    {
        // Disabled before Answer, because the opener's callback runs inside it.
        YesButton?.ToggleInteractable(false);
        NoButton?.ToggleInteractable(false);
        CloseButton?.ToggleInteractable(false);
        Answer(result, stays);
    }
}
