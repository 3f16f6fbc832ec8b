using Brannock.ScreenManagement;
using Engine;

/// <summary>Says until when the servers are closed.</summary>
public sealed class MaintenanceDialog : KeyedDialog
{
    [Fill]
    public Label EndTimeText { get; set; }

    public override void StartLoading(ScreenData screenData)
    {
        base.StartLoading(screenData);
        // The server may put what is closed and a comma before the time.
        EndTimeText.Text = screenData.GetValue<string>("end_time_text")?.Split(',', 2)[^1] ?? "";
    }

    public void OnClickOk() => Answer("Ok");

    public void OnClickNotice() => Answer("Notice", true);
}
