namespace Game.Master;

/// <summary>The newest versions of the tables that cards are made of; null where there is none yet.</summary>
public sealed class MasterDataUpdatedEventArgs
{
    public MasterDataSource<MasterCardData>? CardLatest { get; init; }

    public MasterDataSource<MasterShielData>? ShieldLatest { get; init; }

    public MasterDataSource<MasterSkillData>? SkillLatest { get; init; }

    public MasterDataSource<MasterCardVoiceData>? CardVoiceLatest { get; init; }
}
