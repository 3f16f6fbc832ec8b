/*
 * Words a skill's description from its type and the clauses of its script. Of is the way in: When
 * gives the occasion, Describe turns each clause into a phrase with the help of Target, and Of
 * joins the phrases into sentences. The same record carries tribe names, occasions, targets and
 * finished texts, always as a Japanese and English pair. The switches have no default arm, so a
 * new type, effect or scope needs its wording here, or making the text throws.
 */
using Server.Battle.Scripts;

namespace Content.Master;

/// <summary>
/// Says in both languages what a skill does. It is made from the script, so that no card can promise anything else.
/// In English a non-breaking space keeps a number on one line with what it counts.
/// </summary>
internal sealed record SkillText(string Ja, string En)
{
    /// <param name="tribes">By id.</param>
    public static SkillText Of(SkillType type, IReadOnlyList<Clause> clauses, IReadOnlyDictionary<int, SkillText> tribes)
    {
        // At least one clause is needed, since the last effect is taken by its index. A tribe that
        // is not in the dictionary becomes null and is then left out of the text.
        var when = When(type);
        // Each clause is compared only with the one just before it, so a run of gains for the same
        // units names them once, at its start.
        var effects = clauses.Select((clause, index) => Describe(clause, tribes.GetValueOrDefault(clause.Tribe), index > 0 && Continues(clauses[index - 1], clause))).ToList();
        // Three effects a, b and c become "a, b and c"; a single one gets neither comma nor "and".
        // The occasion comes first in lower case.
        var english = when.En + string.Join(", ", effects.SkipLast(1).Select(effect => effect.En)) + (effects.Count > 1 ? " and " : "") + effects[^1].En;
        // Japanese closes each effect with its own full stop, while English is one sentence. The
        // capital is set last because an Action has no occasion, so its sentence starts with the
        // effect itself.
        return new SkillText(when.Ja + string.Concat(effects.Select(effect => effect.Ja + "。")), char.ToUpperInvariant(english[0]) + english[1..] + ".");
    }

    /// <summary>Whether both give something to the same units, so that the second does not name them again.</summary>
    private static bool Continues(Clause first, Clause second) =>
        IsGain(first) && IsGain(second) && first.Scope != Scope.AtRandom && first with { Effect = second.Effect, Amount = second.Amount } == second;

    /// <summary>
    /// A loss, with an amount below zero, does not count, so it always names its target in full and
    /// never follows as "さらに".
    /// </summary>
    private static bool IsGain(Clause clause) => clause is { Effect: Effect.At or Effect.Df or Effect.Agi or Effect.Range or Effect.MaxHp, Amount: > 0 };

    /// <summary>
    /// These phrases end in a comma because the effects follow them directly.
    /// </summary>
    private static SkillText When(SkillType type) => type switch
    {
        SkillType.Open => new("オープンしたとき、", "when opened, "),
        SkillType.Auto => new("召喚・復活のあと一度だけ、", "once after its summon or revival, "),
        SkillType.Start => new("バトルフェイズの始めに、", "as each battle phase begins, "),
        SkillType.Counter => new("敵の行動のダメージに耐えたとき、", "after it survives an enemy's attack, "),
        SkillType.Close => new("倒れたとき、", "when it falls, "),
        SkillType.Break => new("割れたとき、", "when it breaks, "),
        SkillType.Action => new("", ""),
    };

    private static SkillText Describe(Clause clause, SkillText? tribe, bool isContinued)
    {
        var number = clause.Amount;
        // An amount that builds on AT is shown with its sign: 2 gives "AT+2", -1 gives "AT-1" and
        // 0 just "AT". Otherwise the bare number stands.
        var amount = !clause.AddsAt ? $"{number}" : number == 0 ? "AT" : $"AT{number:+0;-0}";
        var leader = clause.IsOtherSide ? new SkillText("相手", "your opponent's") : new SkillText("自分", "your");
        var target = Target(clause, tribe);
        return clause.Effect switch
        {
            Effect.GainSp => new($"{leader.Ja}のSPを{number}増やす", clause.IsOtherSide ? $"give your opponent {number}\u00A0SP" : $"gain {number}\u00A0SP"),
            Effect.LoseSp => new($"{leader.Ja}のSPを{number}減らす", clause.IsOtherSide ? $"drain {number}\u00A0SP from your opponent" : $"lose {number}\u00A0SP"),
            Effect.RaiseElement => new($"{leader.Ja}の最も高い属性レベルを{number}上げる", $"raise {leader.En} highest element by {number}"),
            Effect.Strike => new("射程が味方の列を越え、縦の同じ列に敵がいなければ、相手のライフを1減らす", "take 1 life from your opponent if this unit's range gets past your own rows and no enemy stands in its column"),
            Effect.Discard => new($"{leader.Ja}の手札{number}枚をランダムに墓地へ送る", $"send {number} random {(number == 1 ? "card" : "cards")} from {leader.En} hand to the cemetery"),
            Effect.Move => new("となりの空いたマスへ移動する", "move one step to a free tile"),
            Effect.Recall => new(
                $"自分の墓地のレベル{number}以下の{Kind(tribe)}ユニット（レジェンドを除く）のうち最も新しい1体をフィールドに戻す",
                $"return the newest non-legendary {tribe?.En ?? "unit"} of level {number} or less from your cemetery to the field"),
            Effect.Damage => new($"{target.Ja}に{amount}のダメージを与える", $"deal {amount} damage to {target.En}"),
            Effect.Pierce => new($"{target.Ja}にDFを無視して{amount}のダメージを与える", $"deal {amount} damage, ignoring DF, to {target.En}"),
            Effect.Heal => new($"{target.Ja}のHPを{amount}回復する", $"restore {amount}\u00A0HP to {target.En}"),
            Effect.ReturnToHand => new($"{target.Ja}を手札に戻す", $"return {target.En} to its owner's hand"),
            Effect.At => Give("AT", "AT"),
            Effect.Df => Give("DF", "DF"),
            Effect.Agi => Give("AGI", "AGI"),
            Effect.Range => Give("射程", "range"),
            Effect.MaxHp => Give("HPと最大HP", "HP (max HP too)"),
        };

        // Continued clauses have passed IsGain, so their number is positive and the fixed plus
        // sign and "上げる" hold. Otherwise Japanese puts the direction into the verb and drops the
        // sign, while English keeps it: "give this unit +2 AT and +1 DF".
        SkillText Give(string ja, string en) => isContinued
            ? new($"さらに{ja}を{number}上げる", $"+{number}\u00A0{en}")
            : new($"{target.Ja}の{ja}を{Math.Abs(number)}{(number > 0 ? "上げる" : "下げる")}", $"give {target.En} {number:+0;-0}\u00A0{en}");
    }

    /// <summary>
    /// Only for Japanese text. Without a tribe it is empty, so it can stand inside a longer phrase.
    /// </summary>
    private static string Kind(SkillText? tribe) => tribe is null ? "" : $"「{tribe.Ja}」";

    /// <summary>
    /// The side and tribe are put together once and then set into the phrase for the scope. With a
    /// tribe called "beast" in English, All on the own side gives "every beast ally". Itself
    /// ignores both, and the last arm gives empty text, so such a clause must have an effect whose
    /// wording does not use the target.
    /// </summary>
    private static SkillText Target(Clause clause, SkillText? tribe)
    {
        var side = clause.IsOtherSide ? "敵" : "味方";
        var ja = side + (tribe is null ? "" : $"の{Kind(tribe)}ユニット");
        var en = (tribe is null ? "" : tribe.En + " ") + (clause.IsOtherSide ? "enemy" : "ally");
        return clause.Scope switch
        {
            Scope.Itself => new("自身", "this unit"),
            Scope.ChosenInReach => new($"射程内の{ja}1体", $"one {en} in range"),
            Scope.ChosenAnywhere => new(tribe is null ? $"好きな{side}1体" : $"{ja}から好きな1体", $"any one {en}"),
            Scope.FirstRow => new($"最前列の{ja}すべて", $"every {en} in the foremost row"),
            Scope.AtRandom => new($"ランダムな{ja}1体", $"a random {en}"),
            Scope.Attacker => new($"その{ja}", $"that {en}"),
            Scope.Beside => new($"となりの{ja}すべて", $"every {en} beside this unit"),
            Scope.All => new($"{ja}すべて", $"every {en}"),
            Scope.None or Scope.NewestInCemetery => new("", ""),
        };
    }
}
