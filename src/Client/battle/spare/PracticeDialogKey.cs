/// <summary>What the list of practices may be opened with.</summary>
public static class PracticeDialogKey
{
    public const string BattleScenarioId = SoloBattleDialog.BattleScenarioIdKey;
}
