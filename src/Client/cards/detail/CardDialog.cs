using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

namespace Game.Cards;

/// <summary>Shows the texture "card_image" as large as the screen allows. The texture is the dialog's from then on.</summary>
public sealed class CardDialog : ScreenBase
{
    [Fill]
    public ButtonBase CloseButton, bkButton;

    [Fill]
    public RawPicture RawImage;

    private Texture? texture2D;

    public override void StartLoading(ScreenData screenData)
    {
        RawImage.Texture = texture2D = screenData.GetValue<Texture>("card_image");
        CloseButton.SetClickCallback(Close);
        bkButton.SetClickCallback(Close);
        FinishLoading();
    }

    protected override void OnDestroyed() => texture2D?.Destroy();

    private void Close()
    {
        screenCallback?.Invoke(new DialogResultData(DialogResult.None));
        CloseScreen();
    }
}
