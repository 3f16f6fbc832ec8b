using Brannock.ScreenManagement;
using Brannock.UI;

/// <summary>Leads to the developers' dialog, and is there for developers alone.</summary>
public sealed class DevSecretButton : ButtonBase
{
    public void OnClickButton()
    {
        if (ScreenManager.Main is { } manager)
            StartTask(DevUtil.DownloadAndDisplayDevDialog(manager));
    }

    protected override void onStart()
    {
        base.onStart();
        SetActive(DevUtil.IsDeveloper);
    }
}
