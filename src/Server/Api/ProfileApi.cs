using Server.Economy;
using Server.State;

namespace Server.Api;

/// <summary>What the player tells of themselves.</summary>
internal static class ProfileApi
{
    private const int NamePrice = 150;

    public static void AddTo(ApiRoutes api)
    {
        api.Add<NewName>("profile/update_name", Rename);
        api.Add<Watching>("profile/update_battle_watching_allow", AllowWatching);
    }

    private static object Rename(Call call, NewName request)
    {
        call.Player.Name = Player.CheckName(request.Name);
        call.Pay(Price.Crystals(NamePrice));
        return new { crystal = new { toll_amount = call.Player.TollCrystal, free_amount = call.Player.FreeCrystal } };
    }

    private static object AllowWatching(Call call, Watching request)
    {
        call.Player.BattleWatchingAllow = request.BattleWatchingAllow;
        return Answer.Empty;
    }

    private sealed record NewName(string Name);

    private sealed record Watching(bool BattleWatchingAllow);
}
