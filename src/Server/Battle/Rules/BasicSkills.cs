namespace Server.Battle.Rules;

/// <summary>The actions that every unit has.</summary>
internal sealed record BasicSkills(Skill Attack, Skill Rest, Skill Move, Skill ShieldBreak, Skill LeaderBreak);
