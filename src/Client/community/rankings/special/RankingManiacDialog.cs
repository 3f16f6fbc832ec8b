using Brannock.ScreenManagement;
using Brannock.StateManagement;
using Engine;

/// <summary>The menu of the rankings that count deeds. It makes way for the one that is chosen, which brings it back.</summary>
public sealed class RankingManiacDialog : ScreenBase
{
    private static RankingManiacDialog? currentDialog;

    public static void RemoveCurrentDialog()
    {
        if (currentDialog.Exists())
            currentDialog.CloseScreen();
        currentDialog = null;
    }

    public override void StartLoading(ScreenData screenData)
    {
        currentDialog = this;
        if (screenData.GetValue<RankingManiacStateData>("StateData") is { IsReopen: true })
            SetPopupType(PopupType.Fade);
        FinishLoading();
    }

    public void OnClickCloseButton() => CloseScreen();

    public sealed class RankingManiacStateData(bool isReopen) : StateData
    {
        public bool IsReopen { get; } = isReopen;

        public ScreenData ScreenData() => Brannock.ScreenManagement.ScreenData.Of(("StateData", this));
    }
}
