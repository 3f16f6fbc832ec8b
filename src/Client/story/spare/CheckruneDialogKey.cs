/// <summary>What the list of puzzles may be opened with.</summary>
public static class CheckruneDialogKey
{
    public const string BattleScenarioId = SoloBattleDialog.BattleScenarioIdKey;
}
