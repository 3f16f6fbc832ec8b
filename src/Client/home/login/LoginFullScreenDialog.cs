/*
 * Loads one poster and reports loading as finished only when the download has ended. The button,
 * the back key and the enter key all lead to Close.
 */
using System.Collections;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>A poster that fills the screen until the player closes it.</summary>
public sealed class LoginFullScreenDialog : ScreenBase
{
    [Fill] private ServerPicture FullScreenImage;
    [Fill] private ButtonBase ScreenCloseButton;

    public override void StartLoading(ScreenData screenData) => StartTask(LoadPoster(screenData.GetValue<LoginFullScreenData>("data")?.Url));

    public override void Android_OnEnterBackButton() => Close();

    public override void OnEnterKey() => Close();

    protected override void OnStarted()
    {
        ScreenCloseButton.SetClickCallback(Close);
        FadeInDialog(null);
    }

    private IEnumerator LoadPoster(string? address)
    {
        // Load also ends without an address or a picture, so the dialog cannot hang here.
        yield return FullScreenImage.Load(address);
        FinishLoading();
    }

    private void Close()
    {
        // The answer goes out before the closing begins.
        screenCallback?.Invoke(new DialogResultData(DialogResult.None));
        CloseScreen();
    }
}
