/*
 * Runs the start of a turn as a chain of works. OnBegin writes the server's state onto players,
 * decks and units, then registers the displays and, for each choice, an offering work followed by
 * a completing one. Offering works wait for input and are skipped once isTimeup is set; completing
 * works run in either case, close the input and move the cards. summonFieldIndex and revivalCards
 * carry the choices to Answer, and isCardConfirmed decides whether the card in the slot stays. A
 * watcher gets the displays but no choices.
 */
using Engine;
using Game.Cards;
using Game.Const;
using Game.Events;
using Game.Instruction;
using Requests;

namespace Game.Battle;

/// <summary>
/// Begins a turn and leads the player through its three choices: where the waiting unit is summoned, who is revived, and which card is set.
/// When the time is over, the works that are left run at once and keep only what the player has made sure of.
/// </summary>
public sealed class TargetPlacingStep(BattleEventData data) : BattleStepBase(data)
{
    private const int AnyNumberOfUnits = 9999;

    /// <summary>
    /// Pairs the index of a fallen unit with that of the hand card spent on it; only
    /// CompleteRevival adds to it.
    /// </summary>
    private readonly List<PlacingCardSendData.RevivalCardData> revivalCards = [];
    /// <summary>
    /// Null until a tile is picked or CompleteSummon falls back on the first empty one, and still
    /// null in the answer if nothing is summoned.
    /// </summary>
    private int? summonFieldIndex;
    /// <summary>
    /// Set once the card check has passed, with or without a question; CompleteCardSet takes back a
    /// card without it.
    /// </summary>
    private bool isCardConfirmed;
    private bool isTimeup;

    protected override WaitState WaitsFor => WaitState.WaitOperation;

    private static BattleButtonController Buttons => Hud.BattleButton;

    private HumanBattlePlayer Player => (HumanBattlePlayer)selfPlayer;

    private PlacingArea Slot => selfArea.PlacingArea;

    /// <summary>
    /// A query that runs anew at each use, so OfferRevival and OpenRevival each see the field as it
    /// is at that moment.
    /// </summary>
    private IEnumerable<SquareTile> RevivableTiles => selfArea.GetSquaresByDead().Where(tile => Player.CanRevivalCard(tile.Unit!));

    /// <summary>Null without a waiting unit, or without room for it.</summary>
    private SquareTile? FirstTileToSummonOn => Slot.HasUnit ? selfArea.GetFirstEmptyTile() : null;

    protected override void OnBegin()
    {
        var message = getData<GameStartReceiveData>();
        BeginTurn(message);
        if (Battle.IsShowStartDisplay)
            registerWork(WhileThereIsTime(next => Hud.PlayBattleStartDisplay(Player, opponentPlayer, next)));
        Battle.StartDisplayEnded();
        registerWork(WhileThereIsTime(Hud.PlayTurnStartEffect));
        // A watcher leaves here, with neither offers nor a countdown.
        if (Battle.Watching.IsWatching)
            return;

        // The completing works are left unwrapped on purpose of order: after a time-out they still
        // run one after the other, each settling its choice before the next is looked at.
        registerWork(
            WhileThereIsTime(OfferSummon), AtOnce(CompleteSummon),
            WhileThereIsTime(OfferRevival), AtOnce(CompleteRevival),
            WhileThereIsTime(PhaseDisplay(EffectNameConst.Battle.CardSetLineDisplay)), WhileThereIsTime(OpenCardSet), AtOnce(CompleteCardSet));
        var limit = BattleSettings.Instance!.LimitSecPlacing;
        // The limit is measured from the server's timestamp, so a message that arrives late leaves
        // less time. If it has passed already, no countdown starts and the offers are skipped.
        isTimeup = Battle.IsTimeup(message.ServerTimestamp, limit);
        if (!isTimeup)
            Battle.StartCountDownPlayTime(message.ServerTimestamp, limit, OnTimeup);
    }

    /// <summary>Of those who have fallen, all are about to leave the field but the ones whom the player has chosen to revive.</summary>
    protected override void ShowEarlierAnswer()
    {
        foreach (var unit in selfArea.GetSquaresByDead().Select(tile => tile.Unit!).Where(unit => !unit.IsRemoveCandidate))
            unit.ShowReviving();
    }

    /// <summary>
    /// CompleteSummon and CompleteRevival call their Close methods too, so these must bear being
    /// called twice, and also for a choice that was never opened.
    /// </summary>
    protected override void CloseInput()
    {
        Battle.StopCountDownPlayTime();
        CloseSummon();
        CloseRevival();
        CloseCardSet();
        Hud.OperationEffect.Hide(true);
        BattleUI.HideAlertDialog();
    }

    protected override void Answer(BattleEventBase? stepEvent) =>
        RequestBuilder.Battle?.TargetPlacingStepComplete(SendActionCode, Player.ElementPointsDictionary(), Slot.Chosen, summonFieldIndex, revivalCards);

    private static void UpdateCard(Deck deck, PlayerArea area, CardRequestData record)
    {
        // A record without a turn status, or for a card the deck does not know, is skipped whole.
        if (record.Status?.Turn is not { } status || deck.GetCardByIndex(record.Index) is not { } card)
            return;

        // A copy that was spent on a revival which the server has not taken.
        if (record.Condition == CardCondition.InDeck && card.Condition == CardCondition.Cemetery)
            deck.ReturnFromCemetery(card);
        card.SetCardData("is_lock", status.IsLock);
        // Cards that are not on the field need only the lock mark.
        if (area.GetSquareByCardIndex(record.Index)?.Unit is not { } unit)
            return;
        unit.SetStatus(status);
        Log.Info($"ターン開始時Unit情報更新{unit.Name}");
        Log.Info($"ATK:{unit.Atk}");
        // Asked after SetStatus, so that it judges the values just received.
        if (!unit.IsDead())
            return;
        unit.SetCardData("is_remove_candidate", true);
        unit.UpdateUnit(false);
    }

    private void BeginTurn(GameStartReceiveData message)
    {
        Battle.OnEnvironmentChange(message.Battle!.Time);
        // These records sit in shared data that outlives the step, so they are emptied as each
        // turn begins.
        BattleManager.SharedData!.VoiceMultiplePlay.Clear();
        BattleManager.SharedData.EmoteUsed.Clear();
        Hud.ResetActionPhaseEffectFlag();
        foreach (var (player, area, record) in ByPlayer(message.Players))
        {
            player.SetVariables(record.Variables);
            player.SetSP(record.SP);
            player.CreateElementLevels(record.ElementLevels);
            // Without a deck in the message no card is updated, but variables, SP and element
            // levels have been set all the same.
            foreach (var card in record.DeckHash?.Cards ?? [])
                UpdateCard(player.CurrentDeck, area, card);
        }

        foreach (var area in Battle.BattleArea.PlayerAreaList)
            area.PlacingArea.InactiveOpenSkillEffect();
    }

    /// <summary>
    /// The flag is read when the work's turn comes, not when it is wrapped, so a time-out also
    /// skips works that were registered long before.
    /// </summary>
    private Work WhileThereIsTime(Work work) => next =>
    {
        if (isTimeup)
            next();
        else
            work(next);
    };

    private void OnTimeup()
    {
        // Must be set before nextWork, or the next offer would still open. If time runs out during
        // the summon choice, CompleteSummon takes the first empty tile, the revival and card
        // offers are skipped, and their completing works still run.
        isTimeup = true;
        nextWork();
    }

    private void OfferSummon(Action next)
    {
        if (FirstTileToSummonOn is null)
            next();
        else
            Hud.PlayPhaseDisplayEffect(EffectNameConst.Battle.SummonLineDisplay, InThisWork(() => OpenSummon(next)));
    }

    private void OpenSummon(Action next)
    {
        var selection = Hud.AreaSelectionController;
        // The chosen tile comes back through this callback, which stores it before the next work
        // starts.
        selection.Setup(true, choice =>
        {
            summonFieldIndex = choice.SelectIndex;
            next();
        });
        selection.SelectEventListener(tile =>
        {
            if (tile > 0)
                Buttons.SummonSet.Enable();
            else
                Buttons.SummonSet.Disable();
        });
        // The button commits on the slot, whose listener below completes the area selection, and
        // that in turn calls the callback given to Setup.
        ShowButton(Buttons.SummonSet, Slot.SummonCommit);
        // Follows ShowButton so that the button starts out disabled; choosing a tile enables it.
        Buttons.SummonSet.Disable();
        Slot.ActiveOpenSkillEffect();
        Slot.SummonListener(InThisWork(selection.OnCompleteInput));
        Battle.ChangeFlowState(BattleFlowState.SetSummon);
        Hud.OperationEffect.Play(BattleFlowState.SetSummon);
        ReachCheckPoint(InstructionPointType.BattleCheckPointSummonSelect);
    }

    private void CompleteSummon()
    {
        // Comes first because after a time-out the selection may still be open.
        CloseSummon();
        // A picked tile is kept; otherwise the first empty one is used. With tile 4 picked it
        // stays 4; after a time-out with tile 2 the first empty one, it becomes 2. Without a
        // waiting unit or room it stays null.
        summonFieldIndex ??= FirstTileToSummonOn?.Index;
        if (summonFieldIndex is not { } tile)
            return;
        var unit = selfArea.PlayPlacingSummunUnit(tile);
        unit.PlaySummonTween();
        unit.SetRiseColor();
        Player.CurrentDeck.AddToBattleArea(unit.Card);
    }

    private void CloseSummon()
    {
        Buttons.SummonSet.Hide(true);
        Hud.AreaSelectionController.Hide();
        Slot.InactiveOpenSkillEffect();
    }

    private void OfferRevival(Action next)
    {
        // Reservations are cleared before the offer, so that the checks on further units count
        // only what is chosen this time.
        Player.ClearReserveRevivalCard();
        Battle.ChangeFlowState(BattleFlowState.SetRevive);
        Hud.OperationEffect.Hide(true);

        // Where there is nothing to choose, a button would only teach the player to press it unread.
        if (RevivableTiles.Any())
            Hud.PlayPhaseDisplayEffect(EffectNameConst.Battle.RevivalLineDisplay, InThisWork(() => OpenRevival(next)));
        else
            next();
    }

    /// <summary>The HUD pays the SP of each unit as it is tapped.</summary>
    private void OpenRevival(Action next)
    {
        var selection = Hud.TileSelectController;
        selection.Setup(TileSelectType.Revive, AnyNumberOfUnits, 0, false);
        // Unlike CanRevivalCard, which picks the tiles on offer, this check takes the units
        // already reserved into account. The two listeners below keep that reserve in step with
        // the taps.
        selection.SetCustomCheckEventListener(tile => tile.Unit is not { } unit || Player.CanRevivalCardByReserve(unit));
        selection.SelectEventListener((tile, isChosen) =>
        {
            if (isChosen)
                Player.AddReserveRevivalCard(tile.Unit!.BaseId);
            else
                Player.RemoveReserveRevivalCard(tile.Unit!.BaseId);
        });
        foreach (var tile in RevivableTiles)
            selection.RegisterActiveTile(selfArea.PlayerId, tile);
        ShowButton(Buttons.RevivalSet, InThisWork(() => CheckRevival(next)));
        Hud.OperationEffect.Play(BattleFlowState.SetRevive);
        ReachCheckPoint(InstructionPointType.BattleCheckPointRevivalSelect);
    }

    /// <summary>Each unit that is left costs a life, so nobody may leave one by a click too many.</summary>
    private static void CheckRevival(Action next)
    {
        if (!Hud.TileSelectController.HasOffer)
        {
            next();
            return;
        }

        // On a no, next is not called, so the selection stays open and the player can go on
        // choosing.
        Hud.ShowRevivalLeftConfirm(isYes =>
        {
            if (isYes)
                next();
        });
    }

    private void CompleteRevival()
    {
        // CloseRevival both ends the selection and hands over its tiles, so it is called just once
        // here.
        foreach (var tile in CloseRevival())
        {
            if (tile.Unit is not { } unit)
            {
                Log.Error("[TargetPlacingStep] 復活に指定したTileにユニットがいません");
            }
            else if (Player.CurrentDeck.GetCardFromHand(unit.BaseId) is not { } copy)
            {
                Log.Error("[TargetPlacingStep] 復活で消費するカードが存在しません");
            }
            else
            {
                revivalCards.Add(new PlacingCardSendData.RevivalCardData(unit.Index, copy.Index));
                // Done inside the loop so that a copy is not spent twice. With two fallen units of
                // one BaseId and a single copy in hand, the first takes it and the second ends in
                // the error above.
                Player.CurrentDeck.AddToCemetery(copy);
            }
        }
    }

    /// <summary>Answers the tiles that were chosen.</summary>
    private static SquareTile[] CloseRevival()
    {
        Buttons.RevivalSet.Hide(true);
        // Tiles are committed only while the controller is in revival mode; otherwise, or when it
        // yields null, the result is empty. CloseInput ignores what is returned.
        return Hud.TileSelectController is { SelectType: TileSelectType.Revive } selection ? selection.CommitUnitSelect() ?? [] : [];
    }

    private void OpenCardSet(Action next)
    {
        // The button and the card area share this one check, so neither way of confirming gets
        // round the questions.
        var check = InThisWork(() => CheckCard(next));
        selfArea.ElementButtonEnalbed();
        BattleGesture.Instance!.IsPlacingCardGesture = true;
        ShowButton(Buttons.PlacingSet, check);
        Slot.SetCardAreaListener(check);
        Hud.ShowDeckWindow();
        Battle.ChangeFlowState(BattleFlowState.SetCard);
        Hud.OperationEffect.Hide(true);
        ReachCheckPoint(InstructionPointType.BattleCheckPointCardSelect);
    }

    /// <summary>Asks the player once more where the choice looks like a slip.</summary>
    private void CheckCard(Action next)
    {
        var onYes = InThisWork(() =>
        {
            isCardConfirmed = true;
            next();
        });
        // A no only takes the card back; next is not called, and the player may choose again.
        var onNo = InThisWork(TakeCardBack);
        Action<bool> onAnswer = isYes => (isYes ? onYes : onNo)();

        var card = Slot.Chosen;
        // At most one question is asked, the first that fits. A legendary card that meets the
        // batting condition on a full field brings up the batting question, not the one about
        // room.
        if (card is null && Player.CurrentDeck.InDeck.Any(Player.CouldSetCard))
            Hud.ShowNoCardSetConfirmDailog(onAnswer);
        else if (card is { Type: CardType.Legendary } && Battle.Players.IsNamedBattingCard(card.BaseId))
            Hud.ShowNamedBattingConfirmDailog(onAnswer);
        else if (card is { Type: not CardType.Spell } && selfArea.IsAliveAreaMax())
            Hud.ShowBattleAreaOverUnit(onAnswer);
        else
            onYes();
    }

    private void TakeCardBack()
    {
        if (Slot.Chosen is null)
            return;
        Slot.CancelPlacingSet();
        selfArea.SlideWindows.Deck?.UpdateCards();
    }

    private void CompleteCardSet()
    {
        Log.Info("[Callback]TargetPlacingStepComplete");
        // After a time-out without a confirmation, the card leaves the slot here, before Answer
        // reads Slot.Chosen.
        if (!isCardConfirmed)
            TakeCardBack();
        Player.CommitAllElementLevels();
    }

    private void CloseCardSet()
    {
        // Points are left only where the battle has gone on without the answer.
        Player.ResetElementPoints();
        selfArea.ElementButtonDisabled();
        BattleGesture.Instance?.IsPlacingCardGesture = false;
        Buttons.PlacingSet.Hide(true);
        Battle.ChangeFlowState(BattleFlowState.None);
        if (!Battle.Watching.IsWatching)
            Hud.HideCardWindow();
    }
}
