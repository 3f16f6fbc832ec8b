namespace Server.Api;

/// <summary>How far the player is in the tutorials.</summary>
internal static class TutorialApi
{
    private const int Done = 0;

    public static void AddTo(ApiRoutes api) => api.Add("tutorial/initial_check", Check);

    /// <summary>Every account begins with cards and decks, so there is nothing left to do.</summary>
    private static object Check(Call call) => new { state = Done, tutorial_id = 0 };
}
