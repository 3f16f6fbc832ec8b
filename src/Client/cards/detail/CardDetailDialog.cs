/*
 * Runs the detail dialog of a card. StartLoading asks the server for the details, and its answer
 * fills the bookmark state, buttons, skills, reviews and owned copies. ShowOwned is the shared
 * path for anything that depends on the number of copies, both at loading and after crafting or
 * recycling. Each button leads to a server call, another dialog or Close, which stops the voice
 * and answers the caller.
 */
using Game.Const;
using Brannock.Utility;
using Brannock.Network;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Skills;
using Requests.Http;

namespace Game.Cards;

/// <summary>
/// All about the <see cref="UICardData"/> of "card": its face, skills and story, and what the player can do with it.
/// It appears once the server has answered and the art has come, and answers None on every way out.
/// </summary>
public class CardDetailDialog : ScreenBase
{
    /// <summary>A beginner's card has the picture of the plain printing, whose id is so much lower.</summary>
    private const int BeginnerIdOffset = 2;

    [Fill]
    public ScrollView ScrollRect;

    [Fill]
    public CardDetailCardMaster CardMaster;

    [Fill]
    public SkillDisplayController SkillArea;

    [Fill]
    public Flavor Flavor;

    [Fill]
    public ButtonBase CloseButton, BuyButton, CardCreateButton, CardDestroyButton, BookMarkButton, AlredyBookMarkButton, CardDetaiButton;

    [Fill]
    public ButtonBase? Background;

    [Fill]
    public Picture ExpansionImage;

    [Fill]
    public Label MedalText;

    [Fill]
    private DetailReviews reviews;

    /// <summary>
    /// Null until the voice button is pressed. It is kept so that Close can stop the playback.
    /// </summary>
    private CardVoice? cardVoice;

    public UICardData MasterCardData { get; private set; }

    /// <summary>
    /// Set only in ShowOwned, which also redraws everything that depends on it.
    /// </summary>
    public int PosessionNum { get; private set; }

    public bool IsBookmarked { get; private set; }

    public bool IsHaveCard => PosessionNum > 0;

    /// <summary>The number by which paths tell cards from shields.</summary>
    public int DeatilCardType => (int)BasicType;

    /// <summary>
    /// A subclass can override this together with CreateCardData to reuse the same flow for another
    /// basic type. The value goes into the detail, bookmark and review calls.
    /// </summary>
    protected virtual CardBasicType BasicType => CardBasicType.Card;

    public override void StartLoading(ScreenData screenData)
    {
        // Must be set before the call below, which builds its path and body from it. The "card"
        // entry is required: without it the next line fails on null.
        MasterCardData = screenData.GetValue<UICardData>("card")!;
        new ApiCall(GameUrlBuilder.CardDetail.Show(DeatilCardType, MasterCardData.MasterId), new CardDetailSendData(MasterCardData.MasterId))
        {
            Owner = this,
            OnFailure = () =>
            {
                Log.Warning("Error:CardDetailでNetWrokErrorが発生しました");
                // The dialog closes instead of finishing its loading, so the caller still gets its
                // None answer.
                Close();
            },
        }.Send<CardDetailReceiveData>(detail =>
        {
            // Set before ShowOwned, because UpdateButtons reads it there.
            IsBookmarked = detail.Bookmarked;
            WireButtons();
            GameUtility.LoadExpansionSprite(MasterCardData.ExpansionId, ExpansionImage.Expect());
            // Null entries in Skills drop out too, since a null category does not equal Special.
            // If nothing is left, the whole area is hidden.
            var skills = MasterCardData.Skills.Where(skill => skill?.Category == SkillCategory.Special).ToList();
            SkillArea.Setup(skills);
            SkillArea.SceneObject.SetActive(skills.Count > 0);
            reviews.Show(DeatilCardType, MasterCardData, detail.Review ?? new CardDetailReceiveData.ReviewData());
            // FinishLoading is passed down to CardMaster.Display and runs once the art has come,
            // so the dialog does not appear with an empty face.
            ShowOwned(detail.PosessionNum, FinishLoading);
        });
    }

    protected override void OnBack() => Close();

    protected override void OnStarted()
    {
        ShowMedals(GameDatabase.Player);
        // The first call above shows the present number, and the event keeps it current, for
        // instance after a recycle. OnDestroyed must unsubscribe, or the event would go on calling
        // a destroyed dialog.
        GameDatabase.OnPlayerUpdated += ShowMedals;
    }

    protected override void OnDestroyed() => GameDatabase.OnPlayerUpdated -= ShowMedals;

    /// <summary>Draws the face, and calls back when its art has come.</summary>
    protected virtual void CreateCardData(Action? onCardLoaded) => CardMaster.Display(MasterCardData, PosessionNum, onCardLoaded);

    private void WireButtons()
    {
        CloseButton.SetClickCallback(Close);
        Background?.SetClickCallback(Close);
        BuyButton.SetClickCallback(GoToShop);
        BookMarkButton.SetSwitchCallback(ToggleBookmark);
        AlredyBookMarkButton.SetSwitchCallback(ToggleBookmark);
        CardCreateButton.SetClickCallback(() => ChangeCopies("PointExchangeDialog"));
        CardDestroyButton.SetClickCallback(() => ChangeCopies("RecycleDialog"));
        CardDetaiButton.SetClickCallback(ShowFullPicture);
        Flavor.VoiceButton.SetClickCallback(PlayVoice);
    }

    /// <summary>
    /// Stores the count first, since the flavor, the buttons and the face all read it. The callback
    /// is null when the dialog is already open and only needs redrawing.
    /// </summary>
    private void ShowOwned(int count, Action? onCardLoaded)
    {
        PosessionNum = count;
        Flavor.Show(MasterCardData, IsHaveCard);
        UpdateButtons();
        CreateCardData(onCardLoaded);
    }

    private void UpdateButtons()
    {
        // Both buttons get the same flag, so they swap places as the bookmark changes.
        BookMarkButton.Hide(IsBookmarked);
        AlredyBookMarkButton.Show(IsBookmarked);
        CardDetaiButton.Show(IsHaveCard);
        var starter = MasterCardData.IsBeginner ? "Collection/no_starter" : null;
        // The first objection wins: a starter card, then one that cannot be crafted, then the copy
        // limit. A craftable card with exactly DeckCardLimit copies gives "no_more", and with one
        // copy fewer the button is enabled.
        Offer(CardCreateButton, "Collection/craft", starter
            ?? (!MasterCardData.Craftable ? "Collection/no_way" : PosessionNum >= DeckConst.DeckCardLimit ? "Collection/no_more" : null));
        // With no copies the reason is "no_copy" even if the card is bookmarked. An owned card
        // must have its bookmark removed before it can be recycled.
        Offer(CardDestroyButton, "Collection/recycle", starter
            ?? (!MasterCardData.Recyclable ? "Collection/no_way" : !IsHaveCard ? "Collection/no_copy" : IsBookmarked ? "Collection/no_bookmarked" : null));
    }

    /// <summary>A button that cannot be pressed says why below its word.</summary>
    private static void Offer(ButtonBase button, string term, string? objection)
    {
        button.ToggleInteractable(objection is null);
        button.SetText(objection is null ? Localization.Get(term) : $"{Localization.Get(term)}\n<size=70%>{Localization.Get(objection)}</size>");
    }

    private void ShowMedals(User player) => MedalText.Text = $"{player.Medals}";

    private void ToggleBookmark()
    {
        var id = MasterCardData.MasterId;
        // The path depends on the present state, while the flag flips only in the callback. Until
        // the answer comes, the buttons show the old state.
        var path = IsBookmarked ? GameUrlBuilder.Bookmark.Delete(DeatilCardType, id) : GameUrlBuilder.Bookmark.Create(DeatilCardType, id);
        new ApiCall(path) { Owner = this, IsMasked = true }.Send(() =>
        {
            IsBookmarked = !IsBookmarked;
            UpdateButtons();
        });
    }

    /// <summary>Crafting and recycling have their own dialogs, which answer with the new number of copies.</summary>
    private void ChangeCopies(string dialogName)
    {
        ScreenManager.DisplayDialog(dialogName, ScreenData.Of(("selected_card", MasterCardData)), ScreenOption.OnScreen, result =>
        {
            // This dialog may be gone by the time the other one answers. Only Yes with data
            // changes the count: an answer of 3 redraws the dialog for three copies.
            if (this.Exists() && result is DialogResultData { Result: DialogResult.Yes, Data: { } answer })
                ShowOwned(answer.GetValue<int>("num_result"), null);
        });
    }

    private void ShowFullPicture()
    {
        var card = MasterCardData;
        // The beginner rule comes before any override: a beginner card with id 1002 loads picture
        // 1000. Other cards use OverrideCardImageId if set, otherwise their own id.
        var address = GameUtility.ImageURL.CardImageUrl(card.IsBeginner ? card.MasterId - BeginnerIdOffset : card.OverrideCardImageId ?? card.MasterId, card.Type);
        NetworkManager.HttpGetTexture(GameUtility.ImageURL.Stamp(address), response => OpenViewer(response.GetDownloadedTexture()), isMask: true);
    }

    private void OpenViewer(Texture? picture)
    {
        if (!this.Exists())
        {
            // The dialog closed during the download, so nothing else will take the texture and it
            // has to be destroyed here.
            picture?.Destroy();
            return;
        }

        if (picture is null)
        {
            ConfirmDialog.ShowYesDialog(MasterCardData.Name, Localization.Get("Collection/picture_failed"), Localization.Get("Common/ok"), null);
            return;
        }

        ScreenManager.DisplayDialog(nameof(CardDialog), ScreenData.Of(("card_image", picture)), ScreenOption.OnScreen);
    }

    private void PlayVoice()
    {
        ScrollRect.StopMovement();
        cardVoice = GameUtility.CardVoicePlay(MasterCardData.MasterId, CardVoiceType.Speech);
    }

    private void GoToShop()
    {
        // The root is looked up while this screen is still open, because the lookup starts from
        // its own manager. The shop opens only after Close has answered the caller.
        var root = ScreenManager.RootParentScreenManager();
        Close();
        root?.ChangeScreen(ScreenConst.SHOP, ScreenOption.None);
    }

    private void Close()
    {
        // The voice is stopped before the screen goes, as it could otherwise play on. The caller
        // is told before CloseScreen runs.
        cardVoice?.Stop();
        screenCallback?.Invoke(new DialogResultData(DialogResult.None));
        CloseScreen();
    }
}
