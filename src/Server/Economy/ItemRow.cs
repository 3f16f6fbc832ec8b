namespace Server.Economy;

/// <param name="ResourceId">The name of its picture, where that is not its master id.</param>
internal sealed record ItemRow(RewardKind Kind, int? MasterId, Phrase Name, Phrase Description, string ResourceId = "");
