/*
 * Fills a dialog with a pack's title, story text and card portrait, hides the card area where the
 * card is unknown, and finishes loading through the banner's callback.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Shop;
using Requests.Http;

/// <summary>Tells the story of "card_pack".</summary>
public sealed class ShopGachaStoryDialog : ShopDialog
{
    [Fill]
    private BannerShow Banner;

    [Fill]
    private CardPortrait Portrait;

    [Fill]
    private SceneObject CardArea, FrameImage;

    [Fill]
    private Label TitleText, StoryText;

    [Fill]
    private ButtonBase CloseButton, Background;

    public override void StartLoading(ScreenData screenData)
    {
        var story = screenData.GetValue<CardPackStoryListReceiveData.CardPack>("card_pack")!;
        OnClick(Cancel, CloseButton, Background);
        TitleText.Text = story.ChapterName ?? "";
        // Doubled braces become single ones: "{{name}}" is shown as "{name}".
        StoryText.Text = (story.Description ?? "").Replace("{{", "{").Replace("}}", "}");
        if (ShopCards.Card(story.StoryImageCardId) is { } card)
            Portrait.Show(card, () => FrameImage.SetActive(false));
        else
            CardArea.SetActive(false);
        // FinishLoading is handed over as the callback, so the text and portrait are set before
        // it.
        Banner.GetBanner([story.StoryBannerUrl], FinishLoading);
    }
}
