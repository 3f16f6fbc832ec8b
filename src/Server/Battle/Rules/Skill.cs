using Server.Battle.Scripts;

namespace Server.Battle.Rules;

internal sealed record Skill(int Id, Phrase Name, SkillType Type, int Cost, Clause[] Clauses)
{
    /// <summary>The clause for which a tile is picked; a skill has one choice at most.</summary>
    public Clause? Choosing { get; } = Array.Find(Clauses, clause => clause.NeedsTile);
}
