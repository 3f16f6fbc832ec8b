using Server.Battle.Scripts;

namespace Content.Master;

/// <summary>Says in both languages what a skill does. It is made from the script, so that no card can promise anything else.</summary>
internal sealed record SkillText(string Ja, string En)
{
    /// <param name="tribes">By id.</param>
    public static SkillText Of(SkillType type, IReadOnlyList<Clause> clauses, IReadOnlyDictionary<int, SkillText> tribes)
    {
        var when = When(type);
        var effects = clauses.Select(clause => Describe(clause, tribes.GetValueOrDefault(clause.Tribe))).ToList();
        for (var i = 1; i < clauses.Count; i++)
            effects[i] = Continue(clauses[i - 1], clauses[i]) ?? effects[i];
        var english = when.En + string.Join(", ", effects.SkipLast(1).Select(effect => effect.En)) + (effects.Count > 1 ? " and " : "") + effects[^1].En;
        return new SkillText(when.Ja + string.Concat(effects.Select(effect => effect.Ja + "。")), char.ToUpperInvariant(english[0]) + english[1..] + ".");
    }

    /// <summary>A second gain for the same units does not name them again.</summary>
    private static SkillText? Continue(Clause first, Clause second) =>
        IsGain(first) && IsGain(second) && first.Scope != Scope.AtRandom && first with { Effect = second.Effect, Amount = second.Amount } == second
            ? new($"さらに{NameOf(second.Effect).Ja}を{second.Amount}上げる", $"+{second.Amount} {NameOf(second.Effect).En}")
            : null;

    private static bool IsGain(Clause clause) => clause is { Effect: >= Effect.At and <= Effect.MaxHp, Amount: > 0 };

    private static SkillText When(SkillType type) => type switch
    {
        SkillType.Open => new("オープンしたとき、", "when opened, "),
        SkillType.Auto => new("召喚・復活のあと一度だけ、", "once after its summon or revival, "),
        SkillType.Start => new("バトルフェイズの始めに、", "as each battle phase begins, "),
        SkillType.Counter => new("敵の行動のダメージに耐えたとき、", "after it survives an enemy's attack, "),
        SkillType.Close => new("倒れたとき、", "when it falls, "),
        SkillType.Break => new("割れたとき、", "when it breaks, "),
        _ => new("", ""),
    };

    private static SkillText Describe(Clause clause, SkillText? tribe)
    {
        var amount = clause.Amount;
        var leader = clause.IsOtherSide ? new SkillText("相手", "your opponent's") : new SkillText("自分", "your");
        return clause.Effect switch
        {
            Effect.GainSp => new($"{leader.Ja}のSPを{amount}増やす", clause.IsOtherSide ? $"give your opponent {amount} SP" : $"gain {amount} SP"),
            Effect.LoseSp => new($"{leader.Ja}のSPを{amount}減らす", clause.IsOtherSide ? $"drain {amount} SP from your opponent" : $"lose {amount} SP"),
            Effect.RaiseElement => new($"{leader.Ja}の最も高い属性レベルを{amount}上げる", $"raise {leader.En} highest element by {amount}"),
            Effect.Strike => new("同じ列に敵がいなければ、相手のライフを1減らす", "take 1 life from your opponent if no enemy stands in this column"),
            Effect.Discard => new($"{leader.Ja}の手札{amount}枚をランダムに墓地へ送る", $"send {amount} random {(amount == 1 ? "card" : "cards")} from {leader.En} hand to the cemetery"),
            Effect.Move => new("となりの空いたマスへ移動する", "move one step to a free tile"),
            Effect.Recall => new(
                $"墓地のレベル{amount}以下の{Kind(tribe)}ユニット(レジェンドを除く)のうち最も新しい1体を場に戻す",
                $"return the newest non-legendary {tribe?.En ?? "unit"} of level {amount} or less from your cemetery to the field"),
            _ => DescribeForUnits(clause, Target(clause, tribe)),
        };
    }

    private static SkillText DescribeForUnits(Clause clause, SkillText target)
    {
        var amount = !clause.AddsAt ? $"{clause.Amount}" : clause.Amount == 0 ? "AT" : $"AT{clause.Amount:+0;-0}";
        return clause.Effect switch
        {
            Effect.Damage => new($"{target.Ja}に{amount}のダメージを与える", $"deal {amount} damage to {target.En}"),
            Effect.Pierce => new($"{target.Ja}にDFを無視して{amount}のダメージを与える", $"deal {amount} damage, ignoring DF, to {target.En}"),
            Effect.Heal => new($"{target.Ja}のHPを{amount}回復する", $"restore {amount} HP to {target.En}"),
            Effect.ReturnToHand => new($"{target.Ja}を手札に戻す", $"return {target.En} to its owner's hand"),
            _ => new(
                $"{target.Ja}の{NameOf(clause.Effect).Ja}を{Math.Abs(clause.Amount)}{(clause.Amount > 0 ? "上げる" : "下げる")}",
                $"give {target.En} {clause.Amount:+0;-0} {NameOf(clause.Effect).En}"),
        };
    }

    private static SkillText NameOf(Effect value) => value switch
    {
        Effect.At => new("AT", "AT"),
        Effect.Df => new("DF", "DF"),
        Effect.Agi => new("AGI", "AGI"),
        Effect.Range => new("射程", "range"),
        _ => new("HPと最大HP", "HP (max HP too)"),
    };

    private static string Kind(SkillText? tribe) => tribe is null ? "" : $"「{tribe.Ja}」";

    private static SkillText Target(Clause clause, SkillText? tribe)
    {
        var ja = (clause.IsOtherSide ? "敵" : "味方") + (tribe is null ? "" : $"の{Kind(tribe)}ユニット");
        var en = (tribe is null ? "" : tribe.En + " ") + (clause.IsOtherSide ? "enemy" : "ally");
        return clause.Scope switch
        {
            Scope.Itself => new("自身", "this unit"),
            Scope.ChosenInReach => new($"射程内の{ja}1体", $"one {en} in range"),
            Scope.ChosenAnywhere => new($"好きな{ja}1体", $"any one {en}"),
            Scope.FirstRow => new($"最前列の{ja}すべて", $"every {en} in the foremost row"),
            Scope.AtRandom => new($"ランダムな{ja}1体", $"a random {en}"),
            Scope.Attacker => new($"その{ja}", $"that {en}"),
            Scope.Beside => new($"となりの{ja}すべて", $"every {en} beside this unit"),
            _ => new($"{ja}すべて", $"every {en}"),
        };
    }
}
