/*
 * Lists the owned cards and shields on two tabs and passes a pick on to the edit page.
 * StartLoading only subscribes to the manager; the tabs are built when its initialize event fires,
 * and the screen counts as loaded when both have reported back. Each visit brings a request, which
 * may lock the page to one tab and is kept to decide where the pick goes. Clicks and the long-tap
 * dialogs end in the same two select methods, which fill the selected area and then change to the
 * edit page.
 */
using System.Collections;
using Brannock.ScreenManagement;
using Engine;
using Game.CardFilter;
using Game.Cards;
using Game.CardTab;
using Game.DeckEdit;
using Game.UI;
using Insertion = DeckEditScreen.InnerData.RequestType;

/// <summary>The right page of deck building: the cards and shields that the player owns. A pick goes to the edit page's selected area.</summary>
public sealed partial class CardSelectScreen : ScreenBase
{
    private const int CardTabIndex = 0;
    private const int ShieldTabIndex = 1;

    [Fill]
    private GameLongTap gameLongTap;

    [Fill]
    private TabButtonGroup TabButtonGroup;

    [Fill]
    private ShieldTab ShieldTab;

    [Fill]
    private SelectCardTab CardTab;

    /// <summary>
    /// The request of the latest visit. HandBack reads it at the time of the pick, so it must stay
    /// in place until then.
    /// </summary>
    private InnerData? scrollEnterData;

    /// <summary>They keep the player's choices for as long as this visit lasts.</summary>
    private ScreenBase? cardFilterDialog, shieldFilterDialog;

    private static DeckEditManager Manager => DeckEditManager.Instance!;

    public override void StartLoading(ScreenData screenData)
    {
        // Nothing to undo: the manager goes with the pages.
        Manager.InitializeCardSelectScreen += () => StartTask(BuildPages());
        Manager.RefreshCardSelectScreen += OnRefresh;
    }

    public override void OnScrollEnterScreen(ScreenData? screenData)
    {
        DeckEditUtil.TryGetScreenEnterData(screenData, DataKey, out scrollEnterData);
        Prepare(scrollEnterData);
        Manager.ShowArrows(this);
    }

    /// <summary>
    /// Lifts the lock of a slot request, so that it does not last beyond the visit.
    /// </summary>
    public override void OnScrollLeaveScreen(ScreenData? screenData) => SetTabModeToDefault();

    /// <summary>Turns to the tab that a request needs. Done before the page slides in, the wrong one is never seen.</summary>
    public void Prepare(InnerData? request)
    {
        // Without a request the tabs stay as they are. SelectAny and None open both.
        if (request?.Type == InnerData.RequestType.SelectShield)
            SetTabModeToSelectShield();
        else if (request?.Type == InnerData.RequestType.SelectCard)
            SetTabModeToSelectCard();
        else if (request is not null)
            SetTabModeToDefault();
    }

    public void SetTabModeToSelectCard() => LockTab(CardTabIndex);

    public void SetTabModeToSelectShield() => LockTab(ShieldTabIndex);

    public void SetTabModeToDefault()
    {
        TabButtonGroup.SetEnableAll();
        ShieldTab.SetDefault();
        CardTab.SetDefault();
    }

    /// <summary>Reads anew what the deck under edit holds.</summary>
    public void OnRefresh()
    {
        // A refresh before the screen is ready is dropped; BuildPages fills the tabs itself.
        if (!IsReady)
            return;
        ShieldTab.OnRefresh();
        CardTab.OnRefresh();
    }

    protected override void OnStarted()
    {
        SetAlpha(0);
        TabButtonGroup.Initialize();
        TabButtonGroup.OnValueChangeEvent += tab =>
        {
            // The tab is recognised by its object's name, and any other name shows the cards.
            // Renaming it in the scene needs the same change here.
            var showsShields = tab.Name == "Shield";
            ShieldTab.SetActive(showsShields);
            CardTab.SetActive(!showsShields);
        };
    }

    protected override void OnDestroyed()
    {
        // The dialogs are kept between uses, so they have to be closed along with this page.
        DeckEditManager.CloseDialog(cardFilterDialog);
        DeckEditManager.CloseDialog(shieldFilterDialog);
    }

    private static Action<ScreenResultBase> ShowFiltered<TItem, TResponse>(ListTab<TItem, TResponse> page) => answer =>
    {
        // An answer without a result list leaves the page as it was.
        if (answer.GetDialogResult()?.Data?.GetValue<List<TItem>>("result") is { } result)
            page.OnRefresh(result);
    };

    /// <summary>Runs once the server has told what the player owns. Every filter begins with all of that, whatever its page shows.</summary>
    private IEnumerator BuildPages()
    {
        var baseShields = ShieldFilterUtil.FilterExecute(CardManager.Instance!.GetShieldMasterData(), FilterCategory.Card_Own);
        var baseCards = CardFilterUtil.FilterExecute(CardManager.Instance.GetCardMasterData(), FilterCategory.Card_Own);
        // One for each tab. Each Initialize is given a callback that takes one off, and the wait
        // below ends at 0; a third tab would have to be counted here too.
        var building = 2;

        ShieldTab.Initialize(CardSortUtil.SortShield(baseShields, SortCategory.Rarity, SortOrder.Desc), () => building--);
        // The handlers are added on each run, so a second run on the same screen would make one
        // click count as two picks.
        ShieldTab.OnClickEvent += (index, shields) => invokeShieldSelectEvent(shields[index]);
        ShieldTab.OnSortOrderClickEvent += ShieldTab.OnRefreshReverse;
        ShieldTab.OnFilterClickEvent += () => shieldFilterDialog = Manager.CallShieldFilterDialog(baseShields, ShieldTab.SortOder, CallingScreen.Deck, ShowFiltered(ShieldTab));

        CardTab.Initialize(CardSortUtil.SortCard(baseCards, SortCategory.Rarity, SortOrder.Desc), () => building--);
        CardTab.OnClickEvent += (index, cards) => invokeCardSelectEvent(cards[index]);
        CardTab.OnSortOrderClickEvent += CardTab.OnRefreshReverse;
        CardTab.OnFilterClickEvent += () => cardFilterDialog = Manager.CallCardFilterDialog(baseCards, CardTab.SortOder, CallingScreen.Deck, ShowFiltered(CardTab));

        gameLongTap.AddEventListener(held => DeckEditManager.LongTapChecker(held, BrowseShields, BrowseCards));

        yield return Wait.Until(() => building == 0);
        yield return Wait.EndOfFrame;
        Manager.HideScreenMask();
        FinishLoading();
    }

    private void LockTab(int index)
    {
        // With all buttons disabled, the player cannot turn to the kind that does not fit the
        // slot. SetTabModeToDefault enables them again.
        TabButtonGroup.SetOn(index, true, false);
        TabButtonGroup.SetDisableAll();
    }

    /// <summary>
    /// The dialog gets the tab's own list and the held shield's position in it, so browsing starts
    /// from the shield that was pressed.
    /// </summary>
    private void BrowseShields(UISelectableShield held) => Manager.CallSelectShieldParameterDialog(
        ShieldTab.Shields.IndexOf(held.Shield!), ShieldTab.Shields, DeckEditManager.OnPicked(chosen => invokeShieldSelectEvent(chosen.GetValue<IShield>("shield")!)));

    private void BrowseCards(UISelectableCard held) => Manager.CallSelectCardParameterDialog(
        CardTab.Cards.IndexOf(held.Card!), CardTab.Cards, DeckEditManager.OnPicked(chosen => invokeCardSelectEvent(chosen.GetValue<ICard>("card")!)));

    private void invokeShieldSelectEvent(IShield shield)
    {
        // The area is filled before the page changes, since the edit page inserts from there. If
        // the picker was opened for shield slot 2, HandBack sends InsertShield with index 2;
        // without a slot it sends no insertion, and the shield waits in the area.
        Manager.SetShieldToSelectArea(shield);
        HandBack(Insertion.InsertShield);
    }

    private void invokeCardSelectEvent(ICard card)
    {
        Manager.SetCardToSelectArea(card);
        HandBack(Insertion.InsertCard);
    }

    /// <summary>A pick that was made for a slot goes into it; any other waits in the selected area.</summary>
    private void HandBack(Insertion insertion) => Manager.ChangeDeckEditScreen(
        scrollEnterData is SelectEventData slot ? new DeckEditScreen.SelectEventData { Type = insertion, Index = slot.Index } : new DeckEditScreen.SelectEventData());
}
