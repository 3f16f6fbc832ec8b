using Server.Api;
using Server.Battle;
using Server.Community;
using Server.State;
using Server.Story;

namespace Server.Home;

/// <summary>The marks and hints by which the menus point a player to what waits for them. An area adds its own here.</summary>
internal static class Signs
{
    /// <summary>By the keys of the contract; one that is left out is dark.</summary>
    public static Dictionary<string, bool> Badges(Call call) => new(call.World.Community.Badges(call.Player))
    {
        ["infomation"] = Notice.UnreadBy(call.Load<Visits>(), call.World.Time.GetServerTime()).Any(),
        ["present"] = call.World.Presents.WaitingFor(call.Player).Count > 0,
        ["mission"] = call.Load<MissionLog>().Completed.Count > 0,
        ["story"] = StoryApi.HasNews(call, StoryType.Main) || StoryApi.HasNews(call, StoryType.Extra),
        ["treasure"] = call.World.Treasure.HasWork(call.Player),
    };

    /// <summary>By the keys of the contract; an empty text has no balloon.</summary>
    public static Dictionary<string, string> Balloons(Call call)
    {
        BattleType[] solo = [BattleType.Practice, BattleType.Story, BattleType.Checkrunar, BattleType.Free];
        return new()
        {
            ["single"] = If(!solo.Any(type => HasCleared(call, type)), "まずはここから！", "Start here!"),
            ["versus"] = If(HasCleared(call, BattleType.Free) && call.Load<Profile>().RankedBattles == 0, "ランク対戦に挑戦！", "Try a ranked battle!"),
            ["footer_home"] = "",
            ["footer_shop"] = "",
            ["footer_deck"] = "",
            ["footer_social"] = "",
            ["footer_search"] = "",
        };

        string If(bool isShown, string japanese, string english) => isShown ? call.Player.Choose(japanese, english) : "";
    }

    /// <summary>Whether the player knows a mode: they have won one of its battles.</summary>
    public static bool HasCleared(Call call, BattleType type) =>
        call.Load<Clears>().Scenarios.Any(id => call.World.Rooms.Scenarios.Find(id)?.Type == type);
}
