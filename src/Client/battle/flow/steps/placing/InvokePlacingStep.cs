/*
 * Pairs each player's result with their player object and area, and keeps the pairs in a field
 * that the works share. The works run in order: the phase display, the revivals, the summons, then
 * SP and element levels. Revive and UpdatePlayers change state at once, while SummonAll goes on
 * only after the rise effects it has gathered. Entries that do not match the field are logged and
 * passed over, and the rest are still shown.
 */
using Engine;
using Game.Cards;
using Game.Const;
using Game.Events;
using Requests;

namespace Game.Battle;

/// <summary>Shows what both placings have come to: revivals, summons, SP and element levels. The set cards stay secret.</summary>
public sealed class InvokePlacingStep(BattleEventData data) : BattleStepBase(data)
{
    /// <summary>
    /// Filled in OnBegin before the works are registered; the works only read it.
    /// </summary>
    private (IBattlePlayer Player, PlayerArea Area, PlayerPlacingResultData Result)[] placings = [];

    protected override void OnBegin()
    {
        placings = [.. ByPlayer(getData<PlacingCardReceiveData>().PlacingResult)];
        Battle.ChangeFlowState(BattleFlowState.ReviveRaise);
        registerWork(PhaseDisplay(EffectNameConst.Battle.RiseDisplay), AtOnce(Revive), SummonAll, AtOnce(UpdatePlayers));
    }

    protected override void Answer(BattleEventBase? stepEvent)
    {
        Log.Info("[Callback]InvokePlacingStepComplete");
        RequestBuilder.Battle?.InvokePlacingStepComplete(SendActionCode);
    }

    private static IUnit? FindUnit(PlayerArea area, int cardIndex)
    {
        var unit = area.GetSquareByCardIndex(cardIndex)?.Unit;
        if (unit is null)
            Log.Error("[InvokePlacingStep] ユニットが存在しません");
        return unit;
    }

    /// <summary>The unit that rises; null where the message does not fit the field.</summary>
    private static IUnit? Summon(IBattlePlayer player, PlayerArea area, PlayerPlacingResultData.SummonResultData summon)
    {
        // Card and tile must both be known before anything is moved.
        if (player.CurrentDeck.GetCardByIndex(summon.CardIndex) is not { } card || area.GetSquare(summon.FieldPosition) is not { } tile)
        {
            Log.Error("[InvokePlacingStep] ユニットが存在しません");
            return null;
        }

        // The player has put their own unit there already.
        if (tile.Unit?.Card == card)
            return tile.Unit;
        // Another card holds the tile, so nothing is summoned and neither deck nor field is
        // touched.
        if (!tile.Empty)
        {
            Log.Warning("ユニットが既に設置済み");
            return null;
        }

        // Or elsewhere, if their choice came too late for the server.
        area.RemoveTileUnit(card.Index);
        player.CurrentDeck.AddToBattleArea(card);
        return area.PlaySummonUnit(card, tile.Index, area.PlacingArea.HasUnit, true);
    }

    private void Revive()
    {
        if (!placings.Any(placing => placing.Result.RevivalResult is [_, ..]))
            return;
        Battle.ChangeFlowState(BattleFlowState.ReviveRevive);
        foreach (var (player, area, result) in placings)
        {
            foreach (var revival in result.RevivalResult ?? [])
            {
                if (FindUnit(area, revival.CardIndex) is not { } unit)
                    continue;
                unit.Revival();
                // The player's own copy may already lie in the cemetery, put there by
                // TargetPlacingStep when the choice was completed; the condition keeps it from
                // being added twice.
                if (player.CurrentDeck.GetCardByIndex(revival.SendCemeteryIndex) is { Condition: not CardCondition.Cemetery } copy)
                    player.CurrentDeck.AddToCemetery(copy);
            }

            // FindUnit gives null for a candidate who is not on the field, and OfType drops those.
            foreach (var unit in (result.RemoveCandidate ?? []).Select(candidate => FindUnit(area, candidate.CardIndex)).OfType<IUnit>())
            {
                unit.SetCardData("is_remove_candidate", true);
                unit.CheckDead();
            }

            player.SetSP(result.Sp);
        }
    }

    private void SummonAll(Action next)
    {
        // Only the effects are collected here, so both players' units are placed before the first
        // one rises.
        var rising = new List<Work>();
        foreach (var (player, area, result) in placings)
        {
            if (result.SummonResult is not { } summon)
                Log.Info($"召喚しない {player.PlayerBattleId}");
            else if (Summon(player, area, summon) is { } unit)
                rising.Add(unit.PlayRiseEffect);
        }

        RunTogether(rising, next);
    }

    private void UpdatePlayers()
    {
        foreach (var (player, area, result) in placings)
        {
            // The server has not taken the card that the player chose, as when their answer came too late.
            if (!result.Placing && area.PlacingArea.Chosen is not null)
                area.PlacingArea.CancelPlacingSet();
            player.CreateElementLevels(result.ElementLevels?.Current);
            player.SetSP(result.Sp);
        }
    }
}
