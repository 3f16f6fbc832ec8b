/*
 * Fills its labels from the screen data and answers with words through KeyedDialog. The OK button
 * and the background share one answer, "Ok", while the notice button reports "Notice" and leaves
 * the dialog open.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>Says until when the servers are closed.</summary>
public sealed class MaintenanceDialog : KeyedDialog
{
    [Fill]
    public ButtonBase OkButton { get; private set; }

    [Fill]
    public ButtonBase NoticeButton { get; private set; }

    [Fill]
    public ButtonBase? Background { get; private set; }

    [Fill]
    public Label EndTimeText { get; private set; }

    /// <inheritdoc cref="OkDialog.IsYesActionDestroy"/>
    public bool IsOkActionDestroy { get; private set; }

    public override void StartLoading(ScreenData screenData)
    {
        // The server puts what is closed and a comma before the time.
        var words = (screenData.GetValue<string>("end_time_text") ?? "").Split(',');
        // "shop,12:00" gives "12:00", and "12:00" without a comma is taken whole. A missing value
        // was made "", which splits into one empty word, so words[0] exists.
        var end = words.Length > 1 ? words[1] : words[0];
        EndTimeText.Text = GameUtility.formattedLocalTime(end);
        EndTimeText.SceneObject.SetActive(end.Length > 0);
        // With an end time, null is passed and the label keeps its own text.
        Show(MainText, end.Length > 0 ? null : Localization.Get("Error/maintenance_open_end"));
        IsOkActionDestroy = screenData.GetValue<bool>("is_ok_destroy");
        Listen(OkButton, Accept);
        Listen(Background, Accept);
        Listen(NoticeButton, () => Report("Notice"));
        FinishLoading();
    }

    private void Accept() => Answer("Ok", IsOkActionDestroy);
}
