/*
 * Changes a unit on its tile: its parameters, action state, revival, rank or status.
 * UnitWorker.Work finds the unit, plays the effect with or without text, and runs the subclass's
 * Change followed by the callback once the effect has played. Subclasses supply Text, Condition
 * and Change, and so do not handle the callback themselves. Values written are the final ones from
 * the result, not differences.
 */
using System.Globalization;
using Engine;
using Game.Skills;
using Requests;

namespace Game.Battle;

// The results that change a unit where it stands.
public abstract partial class SkillStepWorker
{
    /// <summary>Plays the effect on the unit of the result's tile, and changes the unit when it has played.</summary>
    private abstract class UnitWorker(Outcome outcome) : SkillStepWorker(outcome)
    {
        /// <summary>The colour of the text.</summary>
        protected virtual SKillCondition Condition => outcome.Owner.IsSelf ? SKillCondition.Good : SKillCondition.Bad;

        /// <summary>What rises from the unit; null for an effect without words.</summary>
        protected virtual (SkillAffectTarget Target, SkillAffectType Type, string Amount)? Text => null;

        /// <summary>
        /// Sealed so that a subclass cannot skip the lookup or lose the callback. Without a unit it
        /// calls back at once, with no effect and no change.
        /// </summary>
        public sealed override void Work(Action callback)
        {
            if (Area.GetSquare(Result.FieldPosition)?.Unit is not { } unit)
            {
                Log.Error("[SkillStepWoker] Targetのユニットが見つかりません");
                callback();
                return;
            }

            // Change comes first, so whoever is called back finds the unit already updated. The
            // unit found now is the one changed later.
            var (effect, played) = (outcome.Effect, Then(() => Change(unit), callback));
            // The owner's blow runs beside the effect and its duration is ignored, unlike a blow
            // to a leader, which is waited for.
            if (effect is { EffectType: SkillEffectType.Attack, EffectGenre: SkillEffectGenre.Unit })
                outcome.Owner.Tile?.Unit?.PlayBlow(unit.GetEffectTransform(UnitEffectPosition.Low).Position);
            if (Text is { } text)
                unit.PlaySkillEffect(text.Target, text.Type, effect.EffectId, text.Amount, played, effect.EffectGenre, Condition);
            else
                unit.PlaySkillEffect(effect.EffectId, played, effect.EffectGenre, Condition);
        }

        protected abstract void Change(IUnit unit);
    }

    /// <summary>
    /// Value is written to the unit, while amount is shown. Adding 2 to an attack of 5 comes as
    /// value 7 and amount 2; adding amount to the unit would count it twice.
    /// </summary>
    private sealed class UnitParameter(Outcome outcome, SkillAffectTarget target, SkillAffectType type, int value, int amount, SKillCondition condition) : UnitWorker(outcome)
    {
        /// <summary>
        /// Pairs the key under which a parameter is written with the way to read its present value.
        /// Substitute reads through it and Change writes through it, so a new target needs both
        /// halves.
        /// </summary>
        private static readonly Dictionary<SkillAffectTarget, (string Key, Func<IUnit, int> Read)> parameters = new()
        {
            [SkillAffectTarget.HP] = ("hp", unit => unit.Hp),
            [SkillAffectTarget.MaxHP] = ("max_Hp", unit => unit.MaxHp),
            [SkillAffectTarget.At] = ("at", unit => unit.Atk),
            [SkillAffectTarget.Df] = ("df", unit => unit.Def),
            [SkillAffectTarget.Agi] = ("agi", unit => unit.Agi),
            [SkillAffectTarget.Rng] = ("rng", unit => unit.Range),
            [SkillAffectTarget.Level] = ("level", unit => unit.Level),
        };

        protected override SKillCondition Condition => condition;

        protected override (SkillAffectTarget, SkillAffectType, string)? Text => (target, type, amount.ToString(CultureInfo.InvariantCulture));

        public static UnitParameter Add(Outcome outcome, SkillAffectTarget target, int value, int amount) =>
            new(outcome, target, SkillAffectType.Add, value, amount, SKillCondition.Good);

        public static UnitParameter Subtract(Outcome outcome, SkillAffectTarget target, int value, int amount) =>
            new(outcome, target, SkillAffectType.Substract, value, amount, SKillCondition.Bad);

        /// <summary>Shows the difference to what the unit has now.</summary>
        public static UnitParameter Substitute(Outcome outcome, SkillAffectTarget target, int value)
        {
            // Read when the worker is created, not when it plays, so a change made in between is
            // not in the shown difference.
            var unit = outcome.Area.GetSquare(outcome.Result.FieldPosition)?.Unit;
            var current = unit is not null && parameters.TryGetValue(target, out var parameter) ? parameter.Read(unit) : 0;
            // HP 8 becoming 5 shows 3 as Bad, and 8 becoming 10 shows 2 as Good. An equal value
            // shows 0 as Bad. Without a unit or an entry for the target, current counts as 0.
            return new(outcome, target, SkillAffectType.Substitute, value, Math.Abs(value - current), current >= value ? SKillCondition.Bad : SKillCondition.Good);
        }

        protected override void Change(IUnit unit)
        {
            // A target without an entry leaves the unit as it is, though its effect has played.
            if (parameters.TryGetValue(target, out var parameter))
                unit.SetCardData(parameter.Key, value);
        }
    }

    private sealed class ActionEnd(Outcome outcome, bool isActionEnd) : UnitWorker(outcome)
    {
        protected override void Change(IUnit unit)
        {
            // The flag is written before the check, so that the check can see the new value. False
            // comes from a Reaction, which lets the unit act again.
            unit.SetCardData("is_action_end", isActionEnd);
            unit.CheckActionEnd();
        }
    }

    private sealed class Revival(Outcome outcome) : UnitWorker(outcome)
    {
        protected override void Change(IUnit unit) => unit.Revival();
    }

    /// <summary>
    /// Colour follows the base rule, the side of the skill's owner, and not whether the rank rises
    /// or falls.
    /// </summary>
    private sealed class Rank(Outcome outcome, bool isUp) : UnitWorker(outcome)
    {
        protected override (SkillAffectTarget, SkillAffectType, string)? Text => (SkillAffectTarget.Rank, isUp ? SkillAffectType.Add : SkillAffectType.Substract, "UP");

        protected override void Change(IUnit unit)
        {
            // All six values are taken from the result together, so a rank change replaces the
            // parameters instead of adding to them.
            unit.SetParameters(new CardStatusData { Hp = Result["hp"], MaxHp = Result["max_hp"], Atk = Result["at"], Def = Result["df"], Agi = Result["agi"], Range = Result["rng"] });
            unit.SetCardData("is_ranked_up", isUp);
        }
    }

    private sealed class CardStatus(Outcome outcome, bool isSet) : UnitWorker(outcome)
    {
        protected override (SkillAffectTarget, SkillAffectType, string)? Text => (SkillAffectTarget.Status, isSet ? SkillAffectType.Add : SkillAffectType.Substract, "");

        protected override void Change(IUnit unit)
        {
            // Maps the result's effect to the card's flag. Another effect gives null and changes
            // no flag, but its text and effect have been shown by then.
            var key = Result.GetValue<SkillResultStatusEffectType>("effect") switch
            {
                SkillResultStatusEffectType.InvalidAttack => "is_invalid_attack",
                SkillResultStatusEffectType.Awake => "is_awake",
                SkillResultStatusEffectType.InvalidSkill => "is_invalid_skill",
                _ => null,
            };
            if (key is not null)
                unit.SetCardData(key, isSet);
        }
    }
}
