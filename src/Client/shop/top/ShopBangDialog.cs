/*
 * Puts a downloaded texture on screen, answers with an empty result from either button, and
 * releases the texture when the dialog goes.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Shop;

/// <summary>Shows the poster "card_image", which it owns.</summary>
public sealed class ShopBangDialog : ShopDialog
{
    [Fill]
    private RawPicture RawImage;

    [Fill]
    private ButtonBase CloseButton, bkButton;

    /// <summary>
    /// Null until OnInitialize has run, so OnDestroyed must allow for that.
    /// </summary>
    private Texture? texture2D;

    public override void OnInitialize(ScreenData screenData)
    {
        RawImage.Texture = texture2D = screenData.GetValue<Texture>("card_image");
        OnClick(() => Answer(new DialogResultData(DialogResult.None)), CloseButton, bkButton);
    }

    protected override void OnDestroyed() => texture2D?.Destroy();
}
