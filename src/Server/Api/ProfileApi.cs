using Server.State;

namespace Server.Api;

/// <summary>What the player tells of himself.</summary>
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
        if (!Player.IsName(request.Name))
            throw new Refusal("A name has 1 to 8 characters.");
        if (!call.Player.TryPay(NamePrice))
            throw new Refusal("There are too few crystals.");
        call.Player.Name = request.Name;
        call.Players.Save(call.Player);
        return new { crystal = new { toll_amount = call.Player.TollCrystal, free_amount = call.Player.FreeCrystal } };
    }

    private static object AllowWatching(Call call, Watching request)
    {
        call.Player.BattleWatchingAllow = request.BattleWatchingAllow;
        call.Players.Save(call.Player);
        return Answer.Empty;
    }

    private sealed record NewName(string Name);

    private sealed record Watching(bool BattleWatchingAllow);
}
