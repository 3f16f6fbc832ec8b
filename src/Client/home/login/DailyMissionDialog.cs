/*
 * Hands the missions from the screen data to the plates by position. With three plates and two
 * missions the third is hidden, and missions beyond the last plate are not shown.
 */
using Brannock.ScreenManagement;
using Engine;

/// <summary>Announces today's missions, as many as it has plates.</summary>
public sealed class DailyMissionDialog : GreetingDialog
{
    [Fill] private List<DailyMissionPlate> DailyMissionPlates = [];

    public override void StartLoading(ScreenData screenData)
    {
        var missions = screenData.GetValue<List<DailyMissionData>>("dailyMissionDatas") ?? [];
        foreach (var (i, plate) in DailyMissionPlates.Index())
        {
            plate.Show(i < missions.Count);
            if (i < missions.Count)
                plate.Initialize(missions[i]);
        }

        FinishLoading();
    }
}
