using Engine;
using Game.Cards;
using Game.Skills;
using Requests;

namespace Game.Battle;

/// <summary>
/// Shows one result of a skill's effect and writes it into the battle. The server has decided it, and has sent the values as they are afterwards.
/// A result that does not fit the field is logged and changes nothing.
/// </summary>
public abstract partial class SkillStepWorker
{
    private readonly Outcome outcome;

    private SkillStepWorker(Outcome outcome) => this.outcome = outcome;

    private SkillResult Result => outcome.Result;

    /// <summary>Whom the result concerns; that need not be the skill's owner.</summary>
    private IBattlePlayer Player => outcome.Player;

    private PlayerArea Area => outcome.Area;

    /// <summary>Null for a result that has nothing to show or change.</summary>
    public static SkillStepWorker? Create(SkillOwner owner, SkillInvokeResultData effect, SkillResult result)
    {
        var battle = BattleManager.Instance!;
        if (battle.Players.PlayerById(result.UserId) is not { } player)
        {
            Log.Error("[SkillStepWoker] Playerがみつかりません");
            return null;
        }

        var outcome = new Outcome(owner, effect, result, player, battle.BattleArea.GetPlayerArea(player.PlayerBattleId)!);
        return effect.EffectType switch
        {
            SkillEffectType.Attack => UnitParameter.Substitute(outcome, SkillAffectTarget.HP, result["hp"]),
            SkillEffectType.SubstituteMaxHp => UnitParameter.Substitute(outcome, SkillAffectTarget.MaxHP, result["substitute_max_hp"]),
            SkillEffectType.SubtractMaxHp => UnitParameter.Subtract(outcome, SkillAffectTarget.MaxHP, result["max_hp"], result["subtract_max_hp"]),
            SkillEffectType.AddParam => UnitParameter.Add(outcome, result.ParamTarget, result.Value, result["add_value"]),
            SkillEffectType.SubstituteParam => UnitParameter.Substitute(outcome, result.ParamTarget, result.Value),
            SkillEffectType.SubtractParam => UnitParameter.Subtract(outcome, result.ParamTarget, result.Value, result["subtract_value"]),
            SkillEffectType.ActionEnd => new ActionEnd(outcome, true),
            SkillEffectType.Reaction => new ActionEnd(outcome, false),
            SkillEffectType.Revival => new Revival(outcome),
            SkillEffectType.RankUp => new Rank(outcome, true),
            SkillEffectType.RankDown => new Rank(outcome, false),
            SkillEffectType.AddStatus => new CardStatus(outcome, true),
            SkillEffectType.EraseStatus => new CardStatus(outcome, false),
            SkillEffectType.Replace => new MoveUnit(outcome, CardCondition.BattleArea),
            SkillEffectType.Push => new MoveUnit(outcome, result.TargetCardCondition),
            SkillEffectType.CardToUnit => new SummonUnit(outcome, CardCondition.BattleArea),
            SkillEffectType.CardToUnitPush => new SummonUnit(outcome, result.TargetCardCondition),
            SkillEffectType.UnitToCard => new UnitToCard(outcome),
            SkillEffectType.CardToCard => new CardToCard(outcome),
            >= SkillEffectType.SubstituteLeaderParam and <= SkillEffectType.DivideLeaderParam => CreateForLeader(outcome),
            SkillEffectType.SubstituteEnvironmentParam => new Environment(outcome),
            SkillEffectType.Lock => new Lock(outcome, true),
            SkillEffectType.Unlock => new Lock(outcome, false),
            SkillEffectType.ReduceLife => new LeaderLife(outcome),
            _ => Unknown(effect.EffectType),
        };
    }

    /// <summary>Calls back exactly once, when the change has been shown and made.</summary>
    public abstract void Work(Action callback);

    private static SkillStepWorker? CreateForLeader(Outcome outcome) => outcome.Result.LeaderParamTarget switch
    {
        SkillLeaderTarget.SP => new LeaderSp(outcome),
        SkillLeaderTarget.ElementLevel => new LeaderElementLevel(outcome),

        // The next turn's SP is the server's alone, and variables come beside the results.
        SkillLeaderTarget.NextSP or SkillLeaderTarget.Variable => null,
        var other => Unknown(other),
    };

    private static SkillStepWorker? Unknown(Enum kind)
    {
        Log.Error($"[SkillStepWoker] No worker for {kind.GetType().Name} {kind}");
        return null;
    }

    private static Action Then(Action change, Action callback) => change + callback;

    private ICard? FindCard()
    {
        var card = Player.CurrentDeck.GetCardByIndex(Result["card_index"]);
        if (card is null)
            Log.Error("[SkillStepWoker] Targetのカードが見つかりません");
        return card;
    }

    private sealed record Outcome(SkillOwner Owner, SkillInvokeResultData Effect, SkillResult Result, IBattlePlayer Player, PlayerArea Area);
}
