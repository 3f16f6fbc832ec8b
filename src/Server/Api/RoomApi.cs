namespace Server.Api;

/// <summary>The rooms in which battles are held.</summary>
internal static class RoomApi
{
    public static void AddTo(ApiRoutes api) => api.Add("room/current", TellCurrent);

    /// <summary>Without a room id: the player is in no battle.</summary>
    private static object TellCurrent(Call call) => new { status = 0, battle_status = 0, battle_type = 0, battle_scenario_id = 0 };
}
