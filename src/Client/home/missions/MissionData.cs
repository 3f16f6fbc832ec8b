using Requests.Http;

/// <summary>The player's missions as the server has last told them; none before.</summary>
public sealed class MissionData
{
    private MissionIndexData index = new();

    /// <summary>Those whose rewards have come with the answer.</summary>
    public MissionIndexData.ReceivedMission[] FinishedMissions => index.ReceivedMissions ?? [];

    public MissionIndexData.DailyMission[] DailyMissions => index.DailyMissions ?? [];

    public MissionIndexData.TotalMission[] TotalMissions => index.TotalMissions ?? [];

    public MissionIndexData.EventMission[] EventMissions => index.EventMissions ?? [];

    /// <summary>Asks for the missions, which also fetches their rewards. One of the two callbacks runs.</summary>
    public void API_PostIndex(Action completed, Action failed) =>
        new ApiCall(GameUrlBuilder.Mission.Index(), new MissionSendData()) { OnFailure = failed }.Send<MissionIndexData>(record =>
        {
            index = record;
            record.Holdings?.ApplyToPlayer();
            completed();
        });
}
