using Server.Cards;
using Server.Economy;
using Server.State;

namespace Server.Api;

/// <summary>All that a game loads of its player at the start, and later the home screen.</summary>
internal static class HomeApi
{
    public static void AddTo(ApiRoutes api)
    {
        api.Add("home/prepare", Prepare);
        api.Add("home/index", HomeIndex.Tell);
    }

    private static object Prepare(Call call)
    {
        var player = call.Player;
        GiveDailyBonus(call);
        var standing = call.Load<Standing>();
        var decks = call.Load<DeckList>();
        var collection = call.Load<Collection>();
        return new
        {
            user_attributes = new
            {
                name = player.Name,
                plate_id = player.PlateId,
                level = player.Level,
                exp = player.Exp,
                next_levelup_exp = player.ExpForLevel,
                free_crystal = player.FreeCrystal,
                toll_crystal = player.TollCrystal,
                medal = player.Medal,
                current_bp = standing.BattlePoint,
                current_rp = standing.RatingPoint,
                battle_watching_allow = player.BattleWatchingAllow,
                ranking = new
                {
                    rank = new { grade = standing.Grade, level = standing.GradeLevel },
                    win = new { current = standing.Wins, requirement = standing.WinsToRise },
                    loss = new { current = standing.Losses, requirement = standing.LossesToFall },
                },
            },
            position = standing.Position,
            max_deck_num = decks.Slots,
            game_deck_limit = DeckList.MostSlots,
            decks = decks.Decks.Select(DeckApi.Describe),
            user_cards = DeckApi.DescribeCards(collection),
            user_shields = DeckApi.DescribeShields(collection),
            master_recycle_base = RecycleApi.DescribeGains(call.Tables),
            master_craft_base = RecycleApi.DescribeCosts(call.Tables),
            guild = new { guild_id = "" },
        };
    }

    /// <summary>It is given before the game learns what the player has, and told at home.</summary>
    private static void GiveDailyBonus(Call call)
    {
        var visits = call.Load<Visits>();
        if (visits.Come(call.World.Time.GetServerTime()))
            call.Grant(Reward.Crystals(Visits.Bonuses.First(bonus => bonus.Day == visits.BonusDay).Crystals));
    }
}
