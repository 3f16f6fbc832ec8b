using Brannock.UI;
using Engine;
using Game.Cards;
using Game.Instruction;
using R3;

namespace Game.Battle;

/// <summary>A card in a window. It shows where the card is now and whether the player can afford it; a tap during the card set chooses it.</summary>
public sealed class UICard : Component
{
    private static readonly Color unselectable = new(0.5f, 0.5f, 0.5f);

    [Fill] public CardImageUI CardImage;

    private readonly ObservableValue<UICardCondition> reactiveCondition = new(UICardCondition.InDeck);

    [Fill] private ButtonBase? Button;
    [Fill] private Label ElementLevelText, ParameterText;
    [Fill] private SceneObject LightIcon, DarkIcon, FireIcon, WaterIcon;

    /// <summary>A pip for each SP that the card costs.</summary>
    [Fill] private List<SceneObject> SpIconList = [];
    [Fill] private UICardMask Mask = new();
    [Fill] private Picture ParameterIcon;

    /// <summary>Holds icon and number; a spell has neither.</summary>
    [Fill] private SceneObject parameterObject;

    /// <summary>In the order of <see cref="CardDisplayParameterType"/>.</summary>
    [Fill] private List<Sprite> parameterSprites = [];

    /// <summary>Shines on a card that can be set.</summary>
    [Fill] private SceneObject selectableLight;

    private Action<UICard>? onSelected;
    private bool isSelectable;
    private bool activeMask = true;

    /// <summary>The first five are the card's own conditions.</summary>
    public enum UICardCondition
    {
        InDeck = 1,
        PlacingArea = 2,
        BattleArea = 3,
        Cemetery = 4,
        Vanish = 5,

        /// <summary>Chosen for this turn, and not opened yet.</summary>
        Select = 6,
        Lock = 7,
    }

    public ICard? Card { get; private set; }

    public ReadOnlyValue<UICardCondition> ReactiveCondition => reactiveCondition;

    public bool IsSelectable => isSelectable && Card is null or { Condition: CardCondition.InDeck, IsLock: false };

    private static PlacingArea OwnSlot => BattleManager.Instance!.BattleArea.PlayerAreaList[0].PlacingArea;

    /// <param name="card">What it shows from now on.</param>
    /// <param name="onSelected">Hears of every tap.</param>
    /// <param name="activeMask">Whether it is dimmed while it cannot be chosen.</param>
    public void SetupMyDeck(ICard card, Action<UICard>? onSelected, bool activeMask)
    {
        Card = card;
        this.onSelected = onSelected;
        this.activeMask = activeMask;
        isSelectable = false;
        for (var i = 0; i < SpIconList.Count; i++)
            SpIconList[i].SetActive(i < card.Level);
        LightIcon.SetActive(card.Element == Element.Light);
        DarkIcon.SetActive(card.Element == Element.Dark);
        FireIcon.SetActive(card.Element == Element.Fire);
        WaterIcon.SetActive(card.Element == Element.Water);
        ElementLevelText.Text = $"{card.Level}";
        parameterObject.SetActive(card.Type != CardType.Spell);
        ChangeDisplayParameter(CardDisplayParameterType.Hp);

        // The picture comes untinted, and may come when the battle has been left.
        CardImage.LoadCard(card, () =>
        {
            if (!IsDestroyed)
                ToggleSelectable(IsSelectable);
        });
        reactiveCondition.Subscribe(_ => ToggleSelectable(IsSelectable)).AddTo(this);
    }

    public void ChangeDisplayParameter(CardDisplayParameterType type)
    {
        int? value = type switch
        {
            CardDisplayParameterType.Lv => Card?.Master.Level,
            CardDisplayParameterType.Hp => Card?.Master.Hp,
            CardDisplayParameterType.Atk => Card?.Master.Atk,
            CardDisplayParameterType.Def => Card?.Master.Def,
            CardDisplayParameterType.Agi => Card?.Master.Agi,
            CardDisplayParameterType.Rng => Card?.Master.Range,
            _ => null,
        };
        if (value is null)
            return;
        ParameterIcon.Sprite = parameterSprites[(int)type];
        ParameterText.Text = $"{value}";
    }

    public void ToggleSelectable(bool selectable)
    {
        // A lesson is asked at the tap, card by card.
        Button?.Enable(UIMode.Secandary);
        isSelectable = selectable;
        MyDeckUpdate();
        Mask.Update(reactiveCondition.Value);
        selectableLight.SetActive(IsSelectable);
        if (activeMask && CardImage.CardSprite is not null)
            CardImage.CardColor = CardImage.FrameColor = IsSelectable ? Color.White : unselectable;
    }

    /// <summary>Looks where the card is now. Cards move without telling, so an open window asks every frame.</summary>
    public void MyDeckUpdate()
    {
        if (Card is null)
            return;
        reactiveCondition.Value = OwnSlot.Chosen == Card ? UICardCondition.Select
            : Card.IsLock ? UICardCondition.Lock
            : Card.Condition is >= CardCondition.PlacingArea and <= CardCondition.Vanish ? (UICardCondition)Card.Condition
            : UICardCondition.InDeck;
    }

    public void HideBackgournd() => Mask.MaskBackgrounds.ForEach(background => background.SetActive(false));

    public void SetIgnoreLayout(bool ignoreLayout) => GetComponent<LayoutElement>()?.IgnoresLayout = ignoreLayout;

    public void OnCardClicked()
    {
        if (Card is not { } card)
            return;
        var side = InstructionManager.GetBattleSide(card.PlayerBattleId);
        if (!InstructionManager.IsTutorialUICondition(InstructionType.BattleUICardSelect, card.Index, (int)side))
            return;
        onSelected?.Invoke(this);
        SoundUtils.PlaySE.Ok();
        var battle = BattleManager.Instance!;
        if (battle.CurrentFlowState.Value == BattleFlowState.SetCard && battle.Players.IsSelf(card.PlayerBattleId))
            OwnSlot.ReserveCard(this);
        InstructionManager.DispatchEvent(new InstructionBattleCardEvent(InstructionPointType.BattleUICardSelect, card.Index, side));
    }

    protected override void OnStarted() => Button?.SetClickCallback(OnCardClicked);

    /// <summary>What lies over a card that is not simply in the hand: one overlay for each condition.</summary>
    [Fill]
    public sealed class UICardMask
    {
        public SceneObject MaskSetArea, MaskBattleArea, MaskCemetery, MaskVanish, MaskLock, MaskSelected;

        /// <summary>The parts of the overlays that darken the card.</summary>
        public List<SceneObject> MaskBackgrounds = [];

        public void Update(UICardCondition condition)
        {
            MaskSetArea.SetActive(condition == UICardCondition.PlacingArea);
            MaskBattleArea.SetActive(condition == UICardCondition.BattleArea);
            MaskCemetery.SetActive(condition == UICardCondition.Cemetery);
            MaskVanish.SetActive(condition == UICardCondition.Vanish);
            MaskLock.SetActive(condition == UICardCondition.Lock);
            MaskSelected.SetActive(condition == UICardCondition.Select);
        }
    }
}
