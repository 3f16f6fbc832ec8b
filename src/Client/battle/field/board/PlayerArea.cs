using System.Globalization;
using System.Numerics;
using Engine;
using Game.Cards;
using Requests;

namespace Game.Battle;

/// <summary>
/// One player's half of the field: nine tiles, the placing slot and the shields. Tiles 1 to 3 are the row at the middle line, 7 to 9 the
/// one at the back. An index is that of a tile unless it is called a card's.
/// </summary>
public sealed partial class PlayerArea : Component
{
    private IBattlePlayer player;

    [Fill]
    public List<SquareTile> SquareList { get; set; } = [];

    [Fill]
    public PlacingArea PlacingArea { get; set; }

    [Fill]
    public ShieldBoardController ShieldBoardController { get; set; }

    /// <summary>The player's part of the HUD.</summary>
    [Fill]
    public PlayerPanel Panel { get; set; }

    /// <summary>The paper on which the tiles lie.</summary>
    [Fill]
    public SceneObject AreaObject { get; set; }

    [Fill]
    public TutorialObjects TutorialObjs { get; set; } = new();

    public int PlayerId { get; private set; }

    public ShieldHandler ShieldHandler { get; private set; }

    public SpBallController SpBallController => Panel.SpBallController;

    public SlideWindowController SlideWindows => Panel.SlideWindows;

    public List<ParameterGroup> ParameterGroupList => Panel.ParameterGroupList;

    public EmoteMessage Emote => Panel.Emote;

    public void Initialize(int playerId, bool isSelf)
    {
        PlayerId = playerId;
        player = BattleManager.Instance!.Players!.PlayerById(playerId)!;
        ShieldHandler = new ShieldHandler(playerId);
        PlacingArea.Initialize(player);
        Panel.Initialize(player);
        foreach (var square in SquareList)
            square.Initialize(player, isSelf);
    }

    /// <summary>Puts back what the player had on the tiles and in the slot. Nothing is paid for it.</summary>
    public void Reloading()
    {
        foreach (var (index, card) in player.FieldPosition)
        {
            if (card.Condition == CardCondition.BattleArea)
                PlaySummonUnit(card, int.Parse(index, CultureInfo.InvariantCulture), true, false).UpdateUnit(false);
            else
                GameLog.ErrorOutput("[PlayerArea] Reloading ユニットのエリアに再配置しようとしましたが、CardConditionが不正です card_index={0}", [card.Index]);
        }

        foreach (var card in player.CurrentDeck.Cards.OfType<ICard>().Where(card => card.Condition == CardCondition.PlacingArea))
        {
            PlacingArea.SetCard(card);
            PlacingArea.PlacingSummonUnit();
        }
    }

    public SquareTile? GetSquare(int index) => SquareList.Find(square => square.Index == index);

    public SquareTile? GetSquareByCardIndex(int cardIndex) => SquareList.Find(square => square.Unit?.Index == cardIndex);

    /// <param name="cardId">A base id.</param>
    public SquareTile? GetSquareByCardId(int cardId) => SquareList.Find(square => square.Unit?.BaseId == cardId);

    public SquareTile[] GetSquaresByDead() => [.. SquareList.Where(square => square.Unit?.IsDead() == true)];

    public SquareTile[] GetSquaresByUnitExist() => [.. SquareList.Where(square => !square.Empty)];

    public ShieldBoard? FindShield(int shieldIndex) => ShieldBoardController.ShieldList.ElementAtOrDefault(shieldIndex);

    public SquareTile? GetFirstEmptyTile() => SquareList.Find(square => square.Empty);

    /// <summary>Whether a living unit stands on one of these tiles.</summary>
    public bool IsUnitExist(int[] indexes) => SquareList.Exists(square => square.HasLivingUnit && indexes.Contains(square.Index));

    /// <summary>Whether living units stand on all tiles.</summary>
    public bool IsAliveAreaMax() => SquareList.Count(square => square.HasLivingUnit) >= BattleSettings.Instance!.AreaSquareSize;

    /// <summary>False where there is no such tile.</summary>
    public bool SetSquareUnit(int squareIndex, IUnit unit)
    {
        if (GetSquare(squareIndex) is not { } square)
            return false;
        square.Unit = unit;
        square.SetUnitPosition();
        return true;
    }

    public void MoveSquareUnit(int squareIndex, int newSquareIndex)
    {
        if (squareIndex == newSquareIndex || GetSquare(squareIndex) is not { Unit: { } unit } square)
            return;
        if (SetSquareUnit(newSquareIndex, unit))
            square.SetEmpty();
    }

    /// <summary>Holds a unit over a tile, which stays as it is.</summary>
    public void SelectedFocusUnit(int squareIndex, IUnit unit)
    {
        if (GetSquare(squareIndex) is { } square)
            unit.SetPosition(square.UnitPosition);
    }

    public IUnit PlaySummonUnit(ICard card, int squareIndex, bool isPlacingClear, bool isPlayVoice)
    {
        var unit = UnitFactory.CreateUnit(card);
        if (isPlacingClear)
        {
            PlacingArea.ClearPlacingCard();
            PlacingArea.RemoveUnit(true);
        }

        SetSquareUnit(squareIndex, unit);
        // Units that are only put back arrive without a word or a sound.
        if (isPlayVoice)
        {
            card.Voice?.PlayOneShot(CardVoiceType.Summon, false);
            unit.PlayArrivalEffect();
        }

        return unit;
    }

    /// <summary>Summons the card in the placing slot, which must hold one.</summary>
    public IUnit PlayPlacingSummunUnit(int squareIndex) => PlaySummonUnit(PlacingArea.Card!, squareIndex, true, true);

    public bool RemoveTileUnit(int cardIndex)
    {
        var square = GetSquareByCardIndex(cardIndex);
        square?.RemoveUnit();
        return square is not null;
    }

    /// <summary>A fallen unit leaves and gives its SP back. Without such a unit the answer is false, and nobody is called back.</summary>
    public bool DeadStepCemeteryUnit(int cardIndex, Action? callback)
    {
        var square = GetSquareByCardIndex(cardIndex);
        square?.Unit?.PlaySpBack(null);
        return SendAway(square, PlayToCemeteryEffectBy3D, callback);
    }

    /// <summary>Without a unit on the tile the answer is false, and nobody is called back.</summary>
    public bool SkillToCemeteryUnit(int tileIndex, Action? callback) => SendAway(GetSquare(tileIndex), PlayToCemeteryEffectBy3D, callback);

    /// <inheritdoc cref="SkillToCemeteryUnit"/>
    public bool SkillToDeckUnit(int tileIndex, Action? callback) => SendAway(GetSquare(tileIndex), PlayToDeckEffectBy3D, callback);

    /// <param name="isAction">Whether the units have acted.</param>
    /// <param name="isVisualUpdate">Whether they show it at once.</param>
    public void SetAllUnitAction(bool isAction, bool isVisualUpdate)
    {
        foreach (var unit in SquareList.Select(square => square.Unit).OfType<IUnit>())
        {
            unit.SetCardData("is_action_end", isAction);
            if (isVisualUpdate)
                unit.CheckActionEnd();
        }
    }

    public void SetShields(IShield[] shields)
    {
        ShieldHandler.SetShields(shields);
        ShieldBoardController.Setup(player, shields);
    }

    /// <summary>Shows a blow to a shield. The lives are those after it, and change when it has been shown.</summary>
    public void ShieldBreak(int life, int shieldIndex, int shieldLife, Action? callback)
    {
        var board = ShieldBoardController.GetShield(shieldIndex);
        board.PlayShieldBreakEffect(() =>
        {
            player.SetLife(life);
            board.Card.SetLife(shieldLife);
            if (board.Card.IsDead)
                board.PlayWaitBreakEffect();
            callback?.Invoke();
        });
    }

    public void LeaderBreak(int life, Action? callback)
    {
        player.SetLife(life);
        callback?.Invoke();
    }

    public void ElementButtonEnalbed()
    {
        foreach (var element in Panel.ElementButtonList)
            element.Enabled();
    }

    public void ElementButtonDisabled()
    {
        foreach (var element in Panel.ElementButtonList)
            element.Disabled();
    }

    /// <param name="targets">Those of this player only.</param>
    public void ShowTargetBox(IEnumerable<ActionSkillTargetData> targets)
    {
        HideTargetBox();
        foreach (var target in targets)
            GetSquare(target.FieldPosition)?.TargetBox.Show();
    }

    public void HideTargetBox()
    {
        foreach (var square in SquareList)
            square.TargetBox.Hide();
    }

    protected override void OnStarted()
    {
        if (BattleSettings.Instance is { } settings && SquareList.Count != settings.AreaSquareSize)
            GameLog.ErrorOutput("バトルエリアのサイズが一致しません。BattleSettingsの設定・squareListの要素数を確認してください");
    }

    private static bool SendAway(SquareTile? square, Action<Vector3, Action?> playEffect, Action? callback)
    {
        if (square is not { Empty: false })
            return false;
        square.RemoveUnit();
        playEffect(square.Transform.Position, callback);
        return true;
    }

    /// <summary>What the tutorial points at.</summary>
    [Fill]
    public sealed class TutorialObjects
    {
        [Fill]
        private SceneObject? tutorialAreaEffectPrefab;

        private SceneObject? tutorialAreaEffect;

        public SceneObject? Area { get; set; }

        public SceneObject? Plate { get; set; }

        public SceneObject? Sp { get; set; }

        public SceneObject? Shield { get; set; }

        public SceneObject? DeckButton { get; set; }

        /// <summary>A light around the half, made when it is first asked for.</summary>
        public SceneObject? TutorialAreaEffect => tutorialAreaEffect ??= tutorialAreaEffectPrefab?.Copy(Area);
    }
}
