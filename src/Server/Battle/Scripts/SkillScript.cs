/*
 * Turns a skill's script into clauses, or throws a FormatException. Parse splits the text at
 * semicolons, and ParseClause matches each piece against the pattern, builds a Clause and checks
 * its target, its amount and the skill's type in that order. Parse then looks at the clauses
 * together, as a skill may ask for only one choice of tile. The result keeps the script's order.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Server.Battle.Scripts;

/// <summary>
/// Reads what a skill does. The content builder compiles this folder too, so that no table ships with a script that the server cannot play.
/// <code>
/// script = clause {";" clause}
/// clause = "t" kind "/f(" side ["," scope ["," tribe]] ")/e" effect ["/" amount]
/// amount = number | "at" | "at+" number | "at-" number
/// </code>
/// </summary>
internal static partial class SkillScript
{
    /// <exception cref="FormatException">The script is unreadable, or asks for something that a skill of this type cannot do.</exception>
    public static Clause[] Parse(string script, SkillType type)
    {
        var clauses = Array.ConvertAll(script.Split(';'), text => ParseClause(text, type));
        // Clauses that need a tile share one choice if side, scope and tribe agree.
        // "t1/f(1,1)/e1/5;t1/f(1,1)/e10/-2" therefore counts as one; with scope 2 in the second
        // clause it would be two, and Parse throws.
        var choosing = clauses.Where(clause => clause.NeedsTile).DistinctBy(clause => (clause.IsOtherSide, clause.Scope, clause.Tribe));
        return choosing.Count() <= 1 ? clauses : throw new FormatException($"\"{script}\" has more than one choice");
    }

    /// <summary>
    /// Both forms of the amount fill the group "number": "-5" gives -5, "at+10" gives 10 and sets
    /// "at", and a bare "at" leaves the number missing. The digit limits keep int.Parse from
    /// overflowing.
    /// </summary>
    [GeneratedRegex(@"^t(?<kind>\d)/f\((?<side>[01])(,(?<scope>\d)(,(?<tribe>\d{1,3}))?)?\)/e(?<effect>\d{1,4})(/(?<amount>(?<at>at)(?<number>[+-]\d{1,3})?|(?<number>-?\d{1,3})))?$")]
    private static partial Regex ClauseForm();

    private static Clause ParseClause(string text, SkillType type)
    {
        var match = ClauseForm().Match(text);
        if (!match.Success)
            throw new FormatException($"\"{text}\" is no clause");

        // A part left out counts as 0, except the scope, which becomes None; its -1 cannot be
        // written in a script, as the pattern takes a single digit there.
        int Number(string name, int missing = 0) => match.Groups[name] is { Success: true } group ? int.Parse(group.Value, CultureInfo.InvariantCulture) : missing;
        var clause = new Clause(
            (TargetKind)Number("kind"),
            Number("side") == 1,
            (Scope)Number("scope", (int)Scope.None),
            Number("tribe"),
            (Effect)Number("effect"),
            Number("number"),
            match.Groups["at"].Success);
        // Has to come before the checks below: their switches have no default arm, so an undefined
        // number would raise another exception than the promised FormatException.
        if (!Enum.IsDefined(clause.Effect) || !Enum.IsDefined(clause.Scope))
            throw new FormatException($"\"{text}\" has an effect or a scope that does not exist");
        if (!FitsTarget(clause))
            throw new FormatException($"the effect of \"{text}\" does not fit its target");
        if (!FitsAmount(clause, match.Groups["amount"].Success))
            throw new FormatException($"the effect of \"{text}\" does not fit its amount");
        return FitsType(clause, type) ? clause : throw new FormatException($"a skill of the type {type} cannot have \"{text}\"");
    }

    /// <summary>
    /// Every arm asks for one particular kind, so an undefined kind such as 3 is turned down here
    /// too. Move is written with the scope Itself although a tile is chosen; Clause.NeedsTile goes
    /// by the effect there.
    /// </summary>
    private static bool FitsTarget(Clause clause) => clause.Effect switch
    {
        Effect.GainSp or Effect.LoseSp or Effect.RaiseElement => clause is { Kind: TargetKind.Leader, Scope: Scope.None },
        Effect.Strike => clause is { Kind: TargetKind.Leader, Scope: Scope.None, IsOtherSide: true },
        Effect.Discard => clause is { Kind: TargetKind.HandCards, Scope: Scope.AtRandom, Tribe: 0 },
        Effect.Move => clause is { Kind: TargetKind.Units, Scope: Scope.Itself, IsOtherSide: false },
        Effect.Recall => clause is { Kind: TargetKind.Units, Scope: Scope.NewestInCemetery, IsOtherSide: false },
        Effect.Damage or Effect.Pierce or Effect.Heal or Effect.MaxHp or Effect.At or Effect.Df or Effect.Agi or Effect.Range or Effect.ReturnToHand =>
            clause.Kind == TargetKind.Units && FitsScope(clause),
    };

    private static bool FitsScope(Clause clause) => clause.Scope switch
    {
        Scope.Itself or Scope.Beside => !clause.IsOtherSide,
        Scope.ChosenInReach or Scope.Attacker => clause.IsOtherSide,
        Scope.ChosenAnywhere or Scope.FirstRow or Scope.AtRandom or Scope.All => true,
        Scope.None or Scope.NewestInCemetery => false,
    };

    /// <summary>
    /// An amount of 0 may be written or missing, so hasAmount tells them apart: Move refuses even
    /// "/0". Damage takes "at" or "at-5" but no plain -5, while a change of AT may be negative but
    /// not 0.
    /// </summary>
    private static bool FitsAmount(Clause clause, bool hasAmount) => clause.Effect switch
    {
        Effect.Move or Effect.ReturnToHand or Effect.Strike => !hasAmount,
        Effect.Damage or Effect.Pierce or Effect.Heal => clause.AddsAt || clause.Amount > 0,
        Effect.At or Effect.Df or Effect.Agi or Effect.Range or Effect.MaxHp => !clause.AddsAt && clause.Amount != 0,
        Effect.GainSp or Effect.LoseSp or Effect.RaiseElement or Effect.Discard or Effect.Recall => !clause.AddsAt && clause.Amount > 0,
    };

    private static bool FitsType(Clause clause, SkillType type)
    {
        // A card in the slot and a shield have no tile, so Targeting would find nobody for a scope
        // that starts from the owner's.
        var hasTile = type is not (SkillType.Open or SkillType.Break);
        // The first matching arm decides, so the one for Close must stand before the general one,
        // which would let any effect on Itself through.
        return clause switch
        {
            { Effect: Effect.Strike } => type == SkillType.Action,
            { Scope: Scope.Attacker } => type == SkillType.Counter,
            { Scope: Scope.Itself } when type == SkillType.Close => clause.Effect == Effect.ReturnToHand,
            { Scope: Scope.Itself or Scope.ChosenInReach or Scope.Beside } or { AddsAt: true } => hasTile,
            _ => true,
        };
    }
}
