/*
 * Builds a card page and a shield page from the master data and shows one of them at a time. The
 * screen stays transparent from OnStarted until BuildPages has seen both pages report that they
 * are done. Follow then links each page's clicks to the detail and filter dialogs, and the answers
 * of those dialogs refresh the page. Dialogs go through Open, which drops an answer that arrives
 * after the screen is gone.
 */
using System.Collections;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Cards;
using Game.CardTab;
using Game.Const;
using Game.UI;
using Requests.Http;

/// <summary>The collection: all cards and shields of the game with the copies that the player owns. Holograms and beginners' copies are listed only when owned.</summary>
public sealed class CardSearchScreen : ScreenBase
{
    private const string Tutorial = "CardSearchTutorialScreen";
    private const float FadeSeconds = 0.5f;

    [Fill]
    public TabButtonGroup TabButtonGroup;

    [Fill]
    public SearchCardTab CardTab;

    [Fill]
    public SearchShieldTab ShieldTab;

    [Fill]
    public ButtonBase TutorialButton;

    /// <summary>They keep the player's choices for as long as this visit lasts.</summary>
    private readonly HashSet<ScreenBase> filterDialogs = [];

    [Fill]
    private GameLongTap gameLongTap;

    /// <summary>
    /// Set in StartLoading, before any dialog can be opened; the screen's own manager serves where
    /// there is no root.
    /// </summary>
    private ScreenManager rootScreenManager;
    /// <summary>
    /// The running fade-out, kept so that a closing dialog can stop it.
    /// </summary>
    private Tween? fading;

    public override void StartLoading(ScreenData screenData)
    {
        rootScreenManager = ScreenManager.RootParentScreenManager() ?? ScreenManager;
        FinishLoading();
        SimpleTutorialScreen.ShowOnce(Tutorial, GameDatabase.PlayerSettings.FinishSearchTutorial, _ => GameDatabase.PlayerSettings.FinishSearchTutorial = true);
    }

    protected override void OnStarted()
    {
        SetAlpha(0);
        TabButtonGroup.Initialize();
        TabButtonGroup.OnValueChangeEvent += tab =>
        {
            var showsShields = tab.Name == "Shield";
            ShieldTab.SetActive(showsShields);
            CardTab.SetActive(!showsShields);
        };
        StartTask(BuildPages());
    }

    /// <summary>
    /// Closes the filter dialogs that were kept for this visit, since they would otherwise outlive
    /// the screen.
    /// </summary>
    protected override void OnDestroyed()
    {
        foreach (var dialog in filterDialogs.Where(dialog => dialog.Exists()))
            dialog.CloseScreen();
    }

    private IEnumerator BuildPages()
    {
        yield return Wait.Until(() => IsReady);
        var owned = GameDatabase.UserCard;
        // An owned card is listed whatever its effect; an unowned one only if it is normal and not
        // for beginners.
        var masterCards = CardManager.Instance!.GetCardMasterData()
            .FindAll(card => card is { CardEffect: CardEffect.Normal, IsBeginner: false } || owned.HasCard(card.MasterId));
        var masterShields = CardManager.Instance.GetShieldMasterData()
            .FindAll(shield => shield is { CardEffect: CardEffect.Normal, IsBeginner: false } || owned.HasShield(shield.MasterShieldId));

        // Each page's callback takes one off. The count stands before the first Initialize, so a
        // page may report at any time.
        var building = 2;
        ShieldTab.Initialize(CardSortUtil.SortShield(masterShields, SortCategory.Rarity, SortOrder.Desc), () => building--);
        Follow(ShieldTab, CallShieldDetailDialog, "ShieldFilterDialog", masterShields);
        ShieldTab.OnBulkRecycleClickEvent += () => CallBulkRecycleDialog(CardBasicType.Shield, GameUrlBuilder.Recycle.Bulk.Shield(), ShieldTab.OnRefresh);
        CardTab.Initialize(CardSortUtil.SortCard(masterCards, SortCategory.Rarity, SortOrder.Desc), () => building--);
        Follow(CardTab, CallCardDetailDialog, "CardFilterDialog", masterCards);
        CardTab.OnBulkRecycleClickEvent += () => CallBulkRecycleDialog(CardBasicType.Card, GameUrlBuilder.Recycle.Bulk.Card(), CardTab.OnRefresh);
        gameLongTap.AddEventListener(OnLongTap);
        yield return Wait.Until(() => building == 0);

        TutorialButton.SetClickCallback(() => SimpleTutorialScreen.Show(Tutorial));
        SetAlpha(1);
    }

    /// <param name="catalogue">Every filter begins with all of it, whatever the page shows.</param>
    private void Follow<TItem, TResponse>(ListTab<TItem, TResponse> page, Action<TItem> showDetail, string filterDialog, List<TItem> catalogue)
    {
        page.OnClickEvent += (index, items) => showDetail(items[index]);
        page.OnSortOrderClickEvent += page.OnRefreshReverse;
        // The order is read at the click, so the dialog starts from the page's current one. An
        // answer without a result leaves the list as it is.
        page.OnFilterClickEvent += () =>
        {
            var dialog = Open(filterDialog, ScreenData.Of(("data", catalogue), ("order", page.SortOder)), answer =>
            {
                if (answer?.Data?.GetValue<List<TItem>>("result") is { } result)
                    page.OnRefresh(result);
            });
            // The set holds a dialog once, however often it is opened again.
            if (dialog is Game.CardFilter.CardFilterDialog)
                filterDialogs.Add(dialog);
        };
    }

    /// <summary>
    /// Opens the same detail dialog as a click. The card component is sought on the parent of the
    /// object that was hit; anything else, or a holder without a card or shield, is ignored.
    /// </summary>
    private void OnLongTap(LongTapResult result)
    {
        switch (result.Hit.Object.Parent?.GetComponent<UISelectableCardBase>())
        {
            case UISelectableCard { Card: { } card }:
                CallCardDetailDialog(card);
                break;
            case UISelectableShield { Shield: { } shield }:
                CallShieldDetailDialog(shield);
                break;
        }
    }

    private void CallCardDetailDialog(ICard card) => ShowDetail(DialogConst.CARD_DETAIL_DIALOG, new UICardData(card), CardTab.OnRefresh);

    private void CallShieldDetailDialog(IShield shield) => ShowDetail(DialogConst.SHIELD_DETAIL_DIALOG, new UICardData(shield), ShieldTab.OnRefresh);

    /// <param name="refresh">The player may have crafted or recycled in the dialog.</param>
    private void ShowDetail(string dialogName, UICardData card, Action refresh)
    {
        var dialog = Open(dialogName, ScreenData.Of(("card", card)), _ =>
        {
            // The fade may still be running if the dialog closes within half a second; left alive,
            // it would go on lowering the opacity that is restored here.
            fading?.Kill();
            SetAlpha(1);
            refresh();
        });

        // Only the dialog's answer brings the page back, so it must not fade for one that has not opened.
        if (dialog is null)
            return;
        fading?.Kill();
        fading = GetComponent<OpacityGroup>()!.FadeTo(0, FadeSeconds);
    }

    /// <summary>
    /// Sends the request only after a Yes. A failed call is logged and changes nothing on the page.
    /// </summary>
    private void CallBulkRecycleDialog(CardBasicType type, string path, Action refresh) => Open("BulkRecycleDialog", ScreenData.Of(("type", type)), answer =>
    {
        if (answer?.Result != DialogResult.Yes)
            return;
        new ApiCall(path) { IsMasked = true, OnFailure = () => Log.Warning("[CardSearchScreen]: 通信エラー") }.Send<RecycleReceiveData>(recycled =>
        {
            // Stored before the check, so that the result of the recycling is kept even if the
            // player has left the screen meanwhile.
            var change = recycled.Store();
            if (!this.Exists())
                return;
            refresh();
            Open("RecycleCompletDialog", change, null);
        });
    });

    /// <summary>
    /// Returns null when no dialog has opened. The callback gets null for an answer of another
    /// type, and is not called once the screen is destroyed, as when OnDestroyed itself closes the
    /// dialogs.
    /// </summary>
    private ScreenBase? Open(string dialogName, ScreenData data, Action<DialogResultData?>? onClosed) =>
        rootScreenManager.DisplayDialog(dialogName, data, ScreenOption.OnScreen, result =>
        {
            if (this.Exists())
                onClosed?.Invoke(result as DialogResultData);
        });
}
