/*
 * Keeps a UICard clone for each listed card. Follow fills the window from a zone and then listens
 * to it, so that AddUICard and RemoveUICard carry each change into deckCards and the empty
 * message. Showing and hiding only move and switch the window; they leave the list as it is.
 */
using Brannock.AdvScroll;
using Brannock.UI;
using Engine;
using Game.Cards;
using R3;

namespace Game.Battle;

/// <summary>Lists some of a player's cards.</summary>
public abstract class BattleCardWindow : UIBase
{
    protected readonly List<UICard> deckCards = [];

    protected IBattlePlayer player;

    [Fill] private UICard UICardPrefab;
    [Fill] private Transform CardHolder;
    [Fill] private CardDisplayParameterType DisplayParameter = CardDisplayParameterType.Hp;
    [Fill] private ButtonBase? displayChangeButton;
    [Fill] private EmptyMessageObject? emptyMessageObject;

    // For a window that slides by itself, and not with a SlideWindowController.
    [Fill] private Transform? moveRect, hidePointTransform;
    [Fill] private float showPointX, moveDuration = 0.5f;

    public bool IsShow => ActiveSelf;

    public IReadOnlyList<UICard> Cards => deckCards;

    public virtual void Initialize(IBattlePlayer player)
    {
        this.player = player;
        displayChangeButton?.SetClickCallback(ShowNextParameter);
        RefreshEmptyMessage();
    }

    /// <param name="card">What is added at the end.</param>
    /// <param name="showMask">Whether it is dimmed while it cannot be chosen.</param>
    public void AddUICard(ICard card, bool showMask)
    {
        var shown = GameUtility.MakeClone(UICardPrefab, CardHolder)!;
        shown.SetupMyDeck(card, null, showMask);
        if (!showMask)
            shown.HideBackgournd();
        deckCards.Add(shown);
        RefreshEmptyMessage();
    }

    public void RemoveUICard(ICard card)
    {
        // A card that is not listed is passed over, and of several entries for the same card only
        // the first goes.
        if (deckCards.Find(other => other.Card == card) is not { } shown)
            return;
        shown.SceneObject.Destroy();
        deckCards.Remove(shown);
        RefreshEmptyMessage();
    }

    public virtual void ShowWindow()
    {
        Show(true);
        moveRect?.MoveAnchoredXTo(showPointX, moveDuration);
    }

    /// <summary>
    /// Hide waits for the end of the slide, so that the window is seen to leave. Without moveRect
    /// the whole chain is skipped, Hide included.
    /// </summary>
    public virtual void HideWindow() => moveRect?.MoveAnchoredXTo(hidePointTransform?.AnchoredPosition.X ?? showPointX, moveDuration).OnEnd(() => Hide(true));

    public void ToggleDeckWindow()
    {
        if (IsShow)
            HideWindow();
        else
            ShowWindow();
    }

    /// <summary>Lists the cards of a zone, now and as they come and go.</summary>
    protected void Follow(ObservableList<ICard> zone)
    {
        foreach (var card in zone)
            AddUICard(card, true);
        // Cards that come later are added without the mask, unlike those already there. AddTo ends
        // both subscriptions together with the window.
        zone.Added.Subscribe(card => AddUICard(card, false)).AddTo(this);
        zone.Removed.Subscribe(RemoveUICard).AddTo(this);
    }

    protected override void onUpdate()
    {
        foreach (var card in deckCards)
            card.MyDeckUpdate();
    }

    private void ShowNextParameter()
    {
        // Max only marks the end: after Hp comes Atk, but after Rng (5) the step gives 6, which is
        // Max, and the round begins again at Lv.
        DisplayParameter = DisplayParameter + 1 == CardDisplayParameterType.Max ? CardDisplayParameterType.Lv : DisplayParameter + 1;
        // Only a click on this button leads here, so it cannot be null.
        displayChangeButton!.SetText(Localization.Get($"Battle/parameter_{DisplayParameter}"));
        foreach (var card in deckCards)
            card.ChangeDisplayParameter(DisplayParameter);
    }

    private void RefreshEmptyMessage() => emptyMessageObject?.Refresh(deckCards.Count == 0);
}
