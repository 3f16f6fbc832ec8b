using Brannock.UI;
using Engine;
using Game.Instruction;
using R3;

namespace Game.Battle;

/// <summary>The panel that slides in from the right with one of a player's card windows. It rests outside the screen.</summary>
public sealed class SlideWindowController : UIBase
{
    /// <summary>The opponent's side has none.</summary>
    [Fill] public DeckWindow? Deck;
    [Fill] public CemeteryWindow Cemetery;
    [Fill] public VanishWindow Vanish;
    [Fill] public CardWindowButton DeckButton, CemeteryButton;

    /// <summary>Says whose cemetery it is.</summary>
    [Fill] private Label title;

    [Fill] private float moveDuration = 0.5f;
    [Fill] private Ease ease = Ease.QuadOut;

    /// <summary>Takes the taps beside an open window.</summary>
    [Fill] private ButtonBase raycast;

    private Tween? slide;
    private float showPointX, hidePointX;

    /// <summary>The window that was opened last, until it has slid out.</summary>
    public CardWindowButtonType CurrentType { get; private set; }

    /// <summary>Whether a window is open and not on its way out.</summary>
    public bool IsShow => raycast.ActiveSelf;

    private BattleCardWindow? CurrentWindow => CurrentType switch
    {
        CardWindowButtonType.None => null,
        CardWindowButtonType.Deck => Deck,
        _ => Cemetery,
    };

    public void Initialize(IBattlePlayer player)
    {
        Deck?.Initialize(player);
        Cemetery.Initialize(player);
        Vanish.Initialize(player);
        hidePointX = Transform.AnchoredPosition.X;
        showPointX = hidePointX - Cemetery.Transform.Rect.Width;

        var isLive = BattleManager.Instance!.Watching.IsLive;
        if (isLive)
            title.Text = Localization.Format("Battle/cemetery_of", player.Name);

        // Whoever watches a running battle could tell the opponent what is in the hand.
        if (Deck is null || isLive)
            DeckButton.Disable();
        else
            DeckButton.SetSwitchCallback(() => ToggleDeckWindow(CardWindowButtonType.Deck));
        CemeteryButton.SetSwitchCallback(() => ToggleDeckWindow(CardWindowButtonType.Cemetery));
        raycast.SetActive(false);
        raycast.SetSwitchCallback(() =>
        {
            if (InstructionManager.Instance is not { IsTutorial: true })
                HideWindow();
        });

        var deck = player.CurrentDeck;
        Observable.Merge(deck.ReactiveInDeck.CountChanged, deck.ReactiveCemetery.CountChanged, deck.ReactiveVanish.CountChanged).Prepend(0).Subscribe(_ =>
        {
            DeckButton.ChangeCountCard(deck.InDeck.Count);
            CemeteryButton.ChangeCountCard(deck.Cemetery.Count + deck.Vanish.Count);
        }).AddTo(this);
    }

    public void ShowWindow(CardWindowButtonType windowType)
    {
        SceneObject.MoveToFront();
        if (Transform.AnchoredPosition.X != showPointX)
            SoundUtils.PlaySE.Slide();
        SlideTo(showPointX);
        CurrentWindow?.Hide(true);
        CurrentType = windowType;
        CurrentWindow?.Show(true);
        raycast.SetActive(true);
    }

    public void HideWindow()
    {
        if (CurrentType == CardWindowButtonType.None)
            return;
        raycast.SetActive(false);
        SoundUtils.PlaySE.Slide();
        SlideTo(hidePointX).OnEnd(() =>
        {
            CurrentWindow?.Hide(true);
            CurrentType = CardWindowButtonType.None;
        });
    }

    public void ToggleDeckWindow(CardWindowButtonType windowType)
    {
        if (IsShow && windowType == CurrentType)
            HideWindow();
        else
            ShowWindow(windowType);
    }

    /// <summary>A slide out that is overtaken must not hide the window that comes in.</summary>
    private Tween SlideTo(float x)
    {
        slide?.Kill();
        return slide = Transform.MoveAnchoredXTo(x, moveDuration).Eased(ease);
    }
}
