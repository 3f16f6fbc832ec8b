namespace Server.Economy;

internal sealed record ItemRow(RewardKind Kind, int? MasterId, Phrase Name, Phrase Description)
{
    /// <summary>The name of its picture.</summary>
    public string ResourceId => $"{MasterId}";
}
