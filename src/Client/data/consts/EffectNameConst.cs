/*
 * Holds the names of battle effects as constants, so that callers share one spelling of each. The
 * values mostly add "Effect" to the constant's name, but some carry another word or a trailing
 * digit, so a value can't be worked out from its constant.
 */
namespace Game.Const;

/// <summary>The names of the effects that code plays.</summary>
public static class EffectNameConst
{
    public static class Battle
    {
        /// <summary>
        /// The plain variant ends in "Test", while its coloured siblings end in their colour.
        /// </summary>
        public const string Text = "UnitTextEffectTest";
        public const string TextBlue = "UnitTextEffectBlue";
        public const string TextRed = "UnitTextEffectRed";
        public const string Remove = "RemoveTestEffect";
        public const string Arrival = "UnitArrivalEffect";
        public const string Revival = "UnitRevivalEffect";
        public const string RankUp = "UnitRankUpEffect";
        public const string Fall = "UnitFallEffect";
        public const string Shot = "UnitShotEffect";
        public const string TurnStartDisplay = "TurnStartDisplayEffect";
        public const string OpenDisplay = "OpenDisplayEffect";
        /// <summary>
        /// The trailing 2 belongs to the name; "CardOpenDisplayEffect" would be a different string.
        /// </summary>
        public const string CardOpenDisplay = "CardOpenDisplayEffect2";
        public const string ElementlDisplay = "ElementlDisplayEffect";
        public const string SummonDisplay = "SummonDisplayEffect";
        public const string RankupDisplay = "RankupDisplayEffect";
        public const string TimeChangeDisplay = "TimeChangeDisplayEffect";
        public const string ShieldBreak = "ShieldBreakEffect";
        /// <summary>
        /// Both skill cut-ins end in 2 and have no "Effect"; the shield versions below have
        /// neither. Self and opponent are separate names, so a change to one side leaves the other
        /// as it is.
        /// </summary>
        public const string SkillCutinSelf = "SkillCutinSelf2";
        public const string SkillCutinOpponent = "SkillCutinOpponent2";
        public const string ShieldSkillCutinSelf = "ShieldSkillCutinSelf";
        public const string ShieldSkillCutinOpponent = "ShieldSkillCutinOpponent";
        public const string CardSetDisplay = "CardSetDisplayEffect";
        public const string ActionDisplay = "ActionDisplayEffect";
        public const string RiseDisplay = "RiseDisplayEffect";
        public const string RevivalLineDisplay = "RevivalLineDisplayEffect";
        public const string CardSetLineDisplay = "CardSetLineDisplayEffect";
        public const string SummonLineDisplay = "SummonLineDisplayEffect";
        public const string SetDisplay = "SetDisplayEffect";
        /// <summary>
        /// The value puts "Battle" in front, which the constant leaves to its enclosing class.
        /// </summary>
        public const string DialogueDisplay = "BattleDialogueDisplayEffect";
    }
}
