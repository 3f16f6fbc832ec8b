namespace Game.Battle;

/// <summary>A player for a test battle.</summary>
public sealed record PlayerData(string ID, string Name, int SP, int Life, int[] CardIDs, int[] ShieldIds);
