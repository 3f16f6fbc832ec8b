/*
 * Applies skill results that touch a player's SP, element level or life, or the environment of the
 * whole battle. Each worker reads its values from the result, makes the change through the player,
 * the area or the battle, and passes on the callback. SP and element changes call back at once,
 * while life and environment hand the callback to the effects they start.
 */
using Engine;
using Game.Cards;

namespace Game.Battle;

// The results that concern a player or the whole battle.
public abstract partial class SkillStepWorker
{
    private sealed class LeaderSp(Outcome outcome) : SkillStepWorker(outcome)
    {
        public override void Work(Action callback)
        {
            Player.SetSP(Result.Value);
            callback();
        }
    }

    private sealed class LeaderElementLevel(Outcome outcome) : SkillStepWorker(outcome)
    {
        public override void Work(Action callback)
        {
            // An element the player does not have is passed over, and the callback still runs.
            Player.GetElement((Element)Result["sub_param"])?.UpdateCurrentPoint(Result.Value);
            callback();
        }
    }

    /// <summary>A blow to a shield, or without a position to the leader. The shields before it break first, one after another.</summary>
    private sealed class LeaderLife(Outcome outcome) : SkillStepWorker(outcome)
    {
        private readonly int totalLife = outcome.Result["total_life"];

        /// <summary>The result counts shields from 1.</summary>
        private readonly int? struckIndex = outcome.Result.GetValue<int?>("position") - 1;

        public override void Work(Action callback)
        {
            // Without a position the blow aims at shield 0, or at the area itself when that shield
            // is not found. The unit's blow gives the delay before the strike, 0 without a unit.
            var target = Area.FindShield(struckIndex ?? 0)?.Transform ?? Area.Transform;
            Timer.After(outcome.Owner.Tile?.Unit?.PlayBlow(target.Position) ?? 0, () => StrikeFrom(0, callback), Area);
        }

        /// <summary>
        /// Position 3 gives struckIndex 2: shields 0 and 1 break in turn with life 0 unless already
        /// dead, then shield 2 gets the result's life. With a null struckIndex the comparison is
        /// false throughout, so the walk goes on until no shield is found and the leader is struck.
        /// </summary>
        private void StrikeFrom(int index, Action callback)
        {
            if (Area.FindShield(index) is not { } board)
                Area.LeaderBreak(totalLife, callback);
            else if (index >= struckIndex)
                Area.ShieldBreak(totalLife, index, Result["life"], callback);
            else if (board.Card.IsDead)
                StrikeFrom(index + 1, callback);
            else
                Area.ShieldBreak(totalLife, index, 0, () => StrikeFrom(index + 1, callback));
        }
    }

    private sealed class Environment(Outcome outcome) : SkillStepWorker(outcome)
    {
        public override void Work(Action callback)
        {
            var time = Result.GetValue<BattleEnvironment>("value");
            // The battle is told before the effect starts, and the effect carries the callback.
            BattleManager.Instance!.OnEnvironmentChange(time);
            BattleUI.Instance!.PlayChangeTimeEffect(time, callback);
        }
    }
}
