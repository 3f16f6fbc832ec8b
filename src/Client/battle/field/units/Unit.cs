using System.Numerics;
using Brannock.Effect;
using Brannock.ObjectPool;
using Engine;
using Game.Cards;

namespace Game.Battle;

/// <summary>A card that stands on a tile, with its numbers beside it. It turns its back when it falls.</summary>
public partial class Unit : ObjectPoolBase, IUnit
{
    /// <summary>The tag of a unit that can be held to see its card.</summary>
    public const string TouchTag = "Unit";

    private const float TurnSeconds = 0.15f;
    private const float HopSeconds = 0.4f;

    private static readonly Vector3 frontSideRote = Vector3.Zero;
    private static readonly Vector3 backSideRote = new(0, -180, 0);
    private static readonly Vector3 hop = -Vector3.UnitZ;
    private static readonly Color gray = new(0.58f, 0.58f, 0.62f);
    private static readonly string[] flagsLostInFalling = ["is_ranked_up", "is_invalid_skill", "is_invalid_attack", "is_awake", "is_action_end"];

    private readonly ObservableValue<UnitActionState> actionState = new(UnitActionState.None);
    private UnitCondition unitCondition;
    private int battlePriority = -1;
    private bool isRelease;
    private bool isPictureLoaded;
    private bool isRevivalOffered;
    private Color tint = Color.White;
    private Tween? hopTween;
    private Tween? turnTween;

    // A flat unit has none of these parts, so templates may leave them out.
    [Fill] private CardImage2D? CardImage2D;
    [Fill] private Quad3D? BackSideMesh;
    [Fill] private Picture? UnitCanvas;
    [Fill] private SceneObject? ReviveReserveObject;
    [Fill] private SceneObject? RemoveReserveObject;

    /// <summary>Stands where the SP lies that the card would give back, which is another amount.</summary>
    [Fill] private SceneObject? RevivalPrice;
    [Fill] private Label? RevivalPriceText;
    [Fill] private SceneObject? ActionEffectObject;
    [Fill] private UnitNumber? AtkText, DefText, AgiText, RangeText, HpText;
    [Fill] private UnitHpGauge? HPGauge;
    [Fill] private DeadSpEffectController? SpEffectController;
    [Fill] private UnitStatusEffectController? StatusEffect;

    // The paper behind the numbers tells whose unit it is.
    [Fill] private Color ownColor = Color.White;
    [Fill] private Color oppositeColor = Color.White;

    /// <summary>The back of a fallen card that its player can revive.</summary>
    [Fill]
    private Color BackSideDefaultColor = new(0.78f, 0.78f, 0.78f);

    /// <summary>The back of one that they cannot.</summary>
    [Fill]
    private Color BackSideGrayColor = new(0.3f, 0.3f, 0.3f);

    /// <summary>The tint of a unit whose summon the server has not yet confirmed.</summary>
    [Fill]
    private Color riseColor = Color.White;

    public ICard Card { get; private set; }

    public IBattlePlayer? Player => BattleManager.Instance?.Players?.PlayerById(PlayerBattleId);

    public bool ValidForBattle => Condition == CardCondition.BattleArea && Type == CardType.Unit;

    public Vector3 Position => Transform.Position;

    public Quaternion Rotation => Transform.Rotation;

    public ReadOnlyValue<UnitActionState> ActionState => actionState;

    [Fill]
    public SceneObject? PinchWindowObject { get; private set; }

    public override bool IsRelease => isRelease;

    private UnitCondition ConditionOfCard => !IsDead() ? UnitCondition.None : IsRemoveCandidate ? UnitCondition.RemoveCandidate : UnitCondition.Close;

    /// <summary>What shows the card's face.</summary>
    protected virtual CardImageBase Face => CardImage2D!;

    public virtual void Initialize(ICard card)
    {
        Bind(card);
        SpEffectController?.Initialize(this);
        StatusEffect?.Initialize(this);
        BackSideMesh?.Color = BackSideDefaultColor;
        UnitCanvas?.Color = Player is { IsHuman: true } ? ownColor : oppositeColor;
        ChangeActionState(UnitActionState.None);
        StopMoving();

        // One that lay fallen when the player left the battle does not fall again as they come back.
        unitCondition = ConditionOfCard;
        isRevivalOffered = false;
        ShowCondition();
        ForgetParameters();
        ShowParameters();
    }

    public override void InitializeActivated(bool visible)
    {
        base.InitializeActivated(visible);
        isRelease = false;
    }

    public override void InitializeReleased()
    {
        // What still plays on it would stand still with it, and keep somebody waiting.
        foreach (var effect in GetComponentsBelow<EffectUnitBase>(true))
            effect.InitializeReleased();
        base.InitializeReleased();
    }

    public void SetBattlePriority(int priority) => battlePriority = priority;

    public void SetPosition(Vector3 position) => Transform.Position = position;

    public void Show() => SceneObject.SetActive(true);

    public void Hide() => SceneObject.SetActive(false);

    public void Remove()
    {
        isRelease = true;
        CloseDeadSp();
        Unbind();
    }

    public void ChangeActionState(UnitActionState state)
    {
        actionState.Value = state;
        ActionEffectObject?.SetActive(state != UnitActionState.None);
    }

    public void CheckDead() => UpdateUnitCondition();

    public bool UpdateUnitCondition() => ChangeCondition(ConditionOfCard);

    public void UpdateUnit(bool force)
    {
        ShowParameters();
        if (!UpdateUnitCondition())
            ShowCondition();
    }

    public void Revival()
    {
        ResetParameter();
        UpdateUnit(false);
        PlayRevivalEffect();
    }

    public void ShowReviving() => ChangeCondition(UnitCondition.ReviveRserve);

    public void OnTileSelect(TileSelectState state)
    {
        if (BattleUI.Instance?.TileSelectController.SelectType != TileSelectType.Revive)
            return;
        isRevivalOffered = state is TileSelectState.Actived or TileSelectState.LimitDisbaled;
        if (state == TileSelectState.None || !ChangeCondition(state == TileSelectState.Selected ? UnitCondition.ReviveRserve : UnitCondition.RemoveCandidate))
            ShowSp();
    }

    public void CheckActionEnd()
    {
        Tint(IsActionEnd ? gray : Color.White);

        // An action that changes nothing has no effect to show, which would have taken the mark away.
        if (IsActionEnd)
            ChangeActionState(UnitActionState.None);
    }

    public void SetRiseColor() => Tint(riseColor);

    public void PlaySummonTween() => Flip(frontSideRote);

    public void PlaySpBack(Action? callback) => SpEffectController?.PlaySpBack(callback);

    public void CloseDeadSp() => SpEffectController?.Close();

    /// <summary>A line about a card for the developers' status overlay.</summary>
    public string GetStatusString(ICard card)
    {
        var place = card.Condition switch
        {
            CardCondition.InDeck => "デッキ",
            CardCondition.PlacingArea => "セット",
            CardCondition.Cemetery => "墓地",
            CardCondition.Vanish => "削除",
            _ => "",
        };
        return $"{place} {card.Hp}/{card.MaxHp}" + (battlePriority >= 1 ? $" 順番　{battlePriority}" : "");
    }

    /// <summary>Takes a card and shows its face, as soon as that is loaded.</summary>
    protected void Bind(ICard card)
    {
        Unbind();
        Card = card;
        setOriginTransform();
        card.SetCardImage(Face);
        isPictureLoaded = false;
        Face.LoadCard(card, false, () =>
        {
            isPictureLoaded = true;
            Tint(tint);
        }, true);
    }

    protected override void OnDestroyed() => Unbind();

    /// <summary>The picture will show other cards, so this one must not keep it.</summary>
    private void Unbind()
    {
        if (Card is not null && ReferenceEquals(Card.CardImage, Face))
            Card.SetCardImage(null);
    }

    private void Tint(Color color)
    {
        tint = color;
        if (isPictureLoaded)
            Face.CardColor = color;
    }

    private void ShowParameters()
    {
        AtkText?.Show(Atk, Master.Atk);
        DefText?.Show(Def, Master.Def);
        AgiText?.Show(Agi, Master.Agi);
        RangeText?.Show(Range, Master.Range);
        HpText?.Show(Hp, Master.Hp);
        HPGauge?.Show(Hp, MaxHp);
    }

    private void ForgetParameters()
    {
        foreach (var number in (UnitNumber?[])[AtkText, DefText, AgiText, RangeText, HpText])
            number?.Forget();
        HPGauge?.Forget();
    }

    private bool ChangeCondition(UnitCondition condition)
    {
        if (condition == unitCondition)
            return false;
        var hasJustFallen = unitCondition == UnitCondition.None && condition == UnitCondition.Close;
        unitCondition = condition;
        ShowCondition();
        if (hasJustFallen)
            Fall();
        return true;
    }

    private void ShowCondition()
    {
        ReviveReserveObject?.SetActive(unitCondition == UnitCondition.ReviveRserve);
        RemoveReserveObject?.SetActive(unitCondition == UnitCondition.RemoveCandidate);
        UnitCanvas?.SceneObject.SetActive(unitCondition == UnitCondition.None);
        ShowSp();
        switch (unitCondition)
        {
            case UnitCondition.None:
                turnTween?.Kill();
                Face.Show(false, 0, null);
                Face.Transform.LocalAngles = frontSideRote;
                CheckActionEnd();
                break;
            case UnitCondition.ReviveRserve:
                Flip(frontSideRote);
                Tint(gray);
                break;
            default:
                ShowBack();
                break;
        }
    }

    /// <summary>Beside a fallen card lies what it gives back when it leaves, or while it can be revived, what that costs.</summary>
    private void ShowSp()
    {
        CloseDeadSp();
        RevivalPrice?.SetActive(isRevivalOffered);
        RevivalPriceText?.Text = $"{RevivalSp}";
        if (unitCondition == UnitCondition.RemoveCandidate && !isRevivalOffered)
            SpEffectController?.Setup();
    }

    private void ShowBack()
    {
        Flip(backSideRote);
        if (BattleManager.Instance?.Watching.IsWatching == true)
            BackSideMesh?.Color = BackSideGrayColor;
        else if (Player is { } player && player.CanRevivalCard(Card))
            BackSideMesh?.Color = BackSideDefaultColor;
        else if (Player is { IsHuman: true })
            BackSideMesh?.Color = BackSideGrayColor;
    }

    private void Fall()
    {
        foreach (var flag in flagsLostInFalling)
            SetCardData(flag, false);
        Voice?.PlayOneShot(CardVoiceType.Close, false);
        SoundUtils.PlaySE.UnitClose();
        PlayFallEffect();
    }

    /// <summary>The card hops towards the player and turns on the way.</summary>
    private void Flip(Vector3 angles)
    {
        var picture = Face.Transform;
        hopTween?.Kill();
        turnTween?.Kill();
        hopTween = new Sequence()
            .Then(picture.MoveLocalTo(hop, HopSeconds).Eased(Ease.SineOut))
            .Then(picture.MoveLocalTo(Vector3.Zero, HopSeconds).Eased(Ease.SineOut));
        turnTween = picture.RotateLocalTo(angles, TurnSeconds).Eased(Ease.SineOut);
    }

    private void StopMoving()
    {
        hopTween?.Kill();
        bodyTween?.Kill();
        Face.Transform.LocalPosition = Vector3.Zero;
        Body?.LocalPosition = Vector3.Zero;
    }
}
