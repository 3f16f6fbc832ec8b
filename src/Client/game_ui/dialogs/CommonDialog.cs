using Brannock.ScreenManagement;
using Brannock.UI;
using Brannock.Utility;
using Engine;

/// <summary>
/// A dialog with the answers yes and no, which gets its texts as a <see cref="CommonDialogData"/> and answers with a <see cref="DialogResultData"/>.
/// Most dialogs of the game derive from it; a template may lack any of its parts.
/// Whoever leaves it otherwise than by yes is asked first when that would lose a message, which is what stands in a field of several lines.
/// </summary>
public class CommonDialog : ScreenBase
{
    /// <summary>What stood in the fields before the player could write.</summary>
    private Dictionary<InputField, string> firstTexts = [];

    [Fill]
    protected ButtonBase? Background { get; private set; }

    [Fill]
    protected Label? TitleText { get; private set; }

    [Fill]
    protected Label? DescriptionText { get; private set; }

    [Fill]
    protected ButtonBase? YesButton { get; private set; }

    [Fill]
    protected ButtonBase? NoButton { get; private set; }

    [Fill]
    protected ButtonBase? CloseButton { get; private set; }

    /// <summary>What the dialog was told when it opened.</summary>
    protected ScreenData ScreenData { get; private set; } = ScreenData.Empty;

    public override void OnInitialize(ScreenData screenData)
    {
        ScreenData = screenData;
        var texts = screenData.GetValue<CommonDialogData>("CommonDialogData") ?? new CommonDialogData();
        SetText(TitleText, texts.Title);
        SetText(DescriptionText, texts.Description);
        SetUp(YesButton, texts.YesButtonText ?? (texts.Type == DialogType.Yes ? Localization.Get("Common/common_133") : null), texts.Type != DialogType.No, OnYesClicked);
        if (texts.IsDangerous)
            YesButton?.ShowDanger();
        SetUp(NoButton, texts.NoButtonText, texts.Type != DialogType.Yes, () => Leave(OnNoClicked));
        Background?.SetClickCallback(LeaveBeside, true);
        CloseButton?.SetClickCallback(() => Leave(Cancel), true);
    }

    public virtual void OnYesClicked() => DialogClose(DialogResult.Yes, null);

    public virtual void OnNoClicked() => DialogClose(DialogResult.No, null);

    /// <summary>Answers and closes the dialog.</summary>
    public virtual void DialogClose(DialogResult result, ScreenData? screenData)
    {
        screenCallback?.Invoke(new DialogResultData(result, screenData));
        CloseScreen();
    }

    /// <summary>Answers like the button that closes.</summary>
    protected override void OnBack() => Leave(Cancel);

    protected sealed override void OnStarted()
    {
        // Before a dialog puts back what the player had written earlier, which is theirs to lose as well.
        firstTexts = GetComponentsBelow<InputField>().ToDictionary(field => field, field => field.Text);
        onStart();
    }

    protected virtual void onStart()
    {
    }

    /// <summary>Replaces the words of the template, unless there are none.</summary>
    protected static void SetText(Label? label, string? text)
    {
        if (label is not null && !string.IsNullOrEmpty(text))
            label.Text = text;
    }

    private static void SetUp(ButtonBase? button, string? text, bool isShown, ButtonBase.OnClickCallback onClick)
    {
        if (button is null)
            return;
        if (!string.IsNullOrEmpty(text))
            button.SetText(text);
        button.SetActive(isShown);
        button.SetClickCallback(onClick, true);
    }

    /// <summary>Whoever clicks beside a field has ended typing, and does not want to lose what they have written.</summary>
    private void LeaveBeside()
    {
        if (!firstTexts.Any(IsChanged))
            Cancel();
    }

    private void Leave(Action leave)
    {
        if (firstTexts.Any(first => first.Key is { IsMultiLine: true, Text.Length: > 0 } && IsChanged(first)))
            ConfirmDialog.ShowDialog(Localization.Get("Dialog/discard_title"), Localization.Get("Dialog/discard_main"), yesCallback: leave, isDangerous: true);
        else
            leave();
    }

    private static bool IsChanged(KeyValuePair<InputField, string> first) => first.Key.Text != first.Value;

    private void Cancel() => DialogClose(DialogResult.None, null);
}
