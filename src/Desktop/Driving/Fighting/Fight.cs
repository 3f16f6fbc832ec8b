using System.Collections;
using Engine;
using Game.Battle;
using Game.Cards;
using Server.Battle;

namespace Desktop.Driving;

/// <summary>
/// Plays the player's side of a battle to its result. Where the server is the game's own, it advises the choices, and after every step the game's
/// board is held against the server's.
/// </summary>
internal sealed class Fight(FightOptions options, BattleInspector? inspector, Meter meter, Func<string, IEnumerator> takePicture)
{
    private const double SecondsToBegin = 30;

    /// <summary>More than the other player can take over a choice.</summary>
    private const double SecondsForAStep = 90;

    private readonly HashSet<int> answered = [];
    private string? problem;
    private int pictures;

    private static double Now => Stage.Current.Clock.Time;

    /// <summary>Shows a unit on every tile, for a look at the fullest field. The server knows nothing of them, so the battle can only be given up.</summary>
    public static void Crowd()
    {
        var battle = BattleManager.Instance ?? throw new InvalidOperationException("there is no battle");
        foreach (var area in battle.BattleArea.PlayerAreaList)
        {
            var units = battle.Players.PlayerById(area.PlayerId)!.CurrentDeck.InDeck.Where(card => card.Type != CardType.Spell);
            foreach (var (tile, card) in area.SquareList.Where(tile => tile.Empty).ToArray().Zip(units))
                area.PlaySummonUnit(card, tile.Index, false, false);
        }
    }

    public IEnumerator Play()
    {
        yield return Steps.Await(() => BattleManager.Instance is { IsLoaded: true }, () => "no battle begins", SecondsToBegin);
        var battle = BattleManager.Instance!;
        battle.StepEnded += Check;
        try
        {
            yield return FollowSteps(battle);
        }
        finally
        {
            battle.StepEnded -= Check;
        }
    }

    private IEnumerator FollowSteps(BattleManager battle)
    {
        var hand = new BattleHand(battle);
        var (seen, since, count, nextPicture) = ((BattleStepBase?)null, Now, 0, Now);

        // Whoever comes back after a choice sees the board with it.
        if (battle.CurrentStep is { IsEnd: true, Kind: not GameBattleEvent.BattleResult } left && FindView()?.TransactionId == BattleConnectManager.TransactionId)
            Compare(left);
        while (battle.CurrentStep is not { Kind: GameBattleEvent.BattleResult, IsEnd: true })
        {
            Steps.FailFor(problem ?? (battle.Exists() ? null : "the battle has been left"));
            if (battle.CurrentStep is { } step && step != seen)
            {
                (seen, since) = (step, Now);
                if (step.Kind == options.Until && ++count == options.Count)
                    yield break;

                // A placing changes the board before it is answered, so it is looked at before its first choice.
                if (step is { Kind: GameBattleEvent.TargetPlacingStep, IsEnd: false } && !BattleHand.IsAsked)
                    Compare(step);
            }

            if (Now - since > SecondsForAStep)
                Steps.FailFor($"turn {battle.Turn.Value} does not get past {seen?.Kind}");
            if (options.Film is not null && (Now >= nextPicture || BattleHand.IsAsked))
            {
                nextPicture = Now + options.SecondsBetweenPictures;
                yield return takePicture($"{options.Film}-{++pictures:000}.png");
            }

            yield return BattleHand.IsAsked ? hand.Choose(options.IsRandom ? null : FindView()?.Advise()) : null;
        }

        Steps.FailFor(problem ?? (options.Until is GameBattleEvent.Unknown or GameBattleEvent.BattleResult ? null : $"the battle has ended after {count} such steps"));
    }

    private BattleView? FindView() => inspector?.Find(GameDatabase.Player.OpenID);

    private void Check(BattleStepBase step)
    {
        if (step.Kind == GameBattleEvent.BattleResult)
            return;
        if (!answered.Add(BattleConnectManager.TransactionId))
            problem ??= $"{step.Kind} is answered twice";
        if (step.Kind != GameBattleEvent.TargetPlacingStep)
            Compare(step);
    }

    private void Compare(BattleStepBase step) => meter.LeaveOut(() =>
    {
        if (FindView() is not { } view)
            return;
        var difference = view.TransactionId == BattleConnectManager.TransactionId
            ? BoardComparison.FindDifference(BattleManager.Instance!, view, areSetCardsSecret: step.Kind == GameBattleEvent.InvokePlacingStep)
            : "the server is at another step";
        if (difference is not null)
            problem ??= $"after {step.Kind} in turn {view.Turn}: {difference}";
    });
}
