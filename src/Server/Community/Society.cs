/*
 * Ties the community parts to one World and turns what they know into records the game can show.
 * The constructor builds the parts and hooks them to the world, so some work starts from events: a
 * deed goes to Profiles and Rankings, and a battle that is being introduced goes to Introduce,
 * which writes the players' details into its JSON. Welcome, Badges and Summarize answer calls
 * about a single player from the same parts. DescribeRecord works only on the profile and standing
 * it is handed, and Introduce uses it too.
 */
using System.Text.Json.Nodes;
using Server.Battle;
using Server.Battle.Wire;
using Server.Residents;
using Server.State;

namespace Server.Community;

/// <summary>What players see of each other and do with each other outside battles and guilds.</summary>
internal sealed class Society
{
    private readonly World world;

    public Society(World world)
    {
        this.world = world;
        Profiles = new Profiles(world);
        Follows = new Follows(world);
        Boards = new Boards(world);
        Rankings = new Rankings(world);
        Reviews = new Reviews(world);
        Neighbours = new Neighbours(world);
        // Handlers run in the order they were added, so Profiles hears of a deed before Rankings
        // does.
        world.Deeds.Done += Profiles.Hear;
        world.Deeds.Done += Rankings.Hear;
        world.Rooms.Introducing += Introduce;
    }

    public Profiles Profiles { get; }

    public Follows Follows { get; }

    public Boards Boards { get; }

    public Rankings Rankings { get; }

    public Reviews Reviews { get; }

    public Neighbours Neighbours { get; }

    /// <summary>Does for a player who comes home what has fallen due while they were away.</summary>
    public void Welcome(Player player)
    {
        Profiles.See(player);
        Rankings.Settle(player);
        Neighbours.RunErrands();
    }

    /// <summary>The badges of profile, follows and rankings, by the keys of the contract.</summary>
    public IEnumerable<KeyValuePair<string, bool>> Badges(Player player) =>
    [
        new("profile", Profiles.HasNewsFor(player)),
        new("friend", Follows.HasNewsFor(player)),
        new("guild", world.Guilds.HasNewsFor(player)),
        .. world.Documents.Load<Entries>(player.Id).Unseen.Select(id => Ranking.Find(id)?.Badge).OfType<string>().Select(key => KeyValuePair.Create(key, true)),
    ];

    /// <summary>A player's row in a list of follows, of search results or of a guild's members.</summary>
    public object Summarize(Player player)
    {
        var standing = Rankings.UpdatePoints(player);
        // Null outside a battle; in_battle and public are then false, and battle_type and room_id
        // are 0. During a battle the player counts as accessed right now, by server time, instead
        // of when Profiles last saw them.
        var battle = world.Arena.FindBattleOf(player);
        return new
        {
            open_id = player.OpenId,
            plate_id = player.PlateId,
            name = player.Name,
            level = player.Level,
            grade = standing.Grade,
            grade_level = standing.GradeLevel,
            leader_type = (int?)world.Guilds.MembershipOf(player)?.Role ?? 0,
            rating_point = standing.Rating,
            battle_point = standing.BattlePoint,
            last_accessed_at = battle is null ? Profiles.SeenAt(player) : world.Time.GetServerTime(),
            in_battle = battle is not null,
            @public = battle is not null && world.Arena.IsPublic(battle),
            battle_type = (int?)battle?.Type ?? 0,
            room_id = battle?.Id ?? 0,
        };
    }

    /// <summary>A player's ranked battles so far, by the keys of the contract.</summary>
    public static Dictionary<string, object?> DescribeRecord(Profile profile, Standing standing)
    {
        // The standing may already be above the best rank noted in the profile, so the higher one
        // counts. Ranks start at 0 but grades and levels at 1: rank 0 is grade 1, level 1, and if
        // a grade had 5 steps, rank 7 would be grade 2, level 3.
        var bestRank = Math.Max(profile.BestRank, standing.Rank);
        return new()
        {
            ["rank_match_win_count"] = profile.CountOf(Feat.RankedWins),
            ["rank_match_loss_count"] = profile.CountOf(Feat.RankedLosses),
            ["rank_match_draw_count"] = profile.CountOf(Feat.RankedDraws),
            ["best_rating_point"] = profile.BestRating,
            ["best_grade"] = 1 + bestRank / Standing.StepsPerGrade,
            ["best_grade_level"] = 1 + bestRank % Standing.StepsPerGrade,
        };
    }

    /// <summary>
    /// Changes the given JSON in place. The entry of a seat must already stand under its key in
    /// "players"; seats without a player id are left as they are.
    /// </summary>
    private void Introduce(Match match, Player reader, JsonObject battle)
    {
        foreach (var seat in match.Seats.Where(seat => seat.PlayerId is not null))
        {
            var player = world.Players.Find(seat.PlayerId!.Value)!;
            var shown = battle["players"]![seat.Key]!;
            // A versus match asks Profiles and Rankings for the profile and the standing; other
            // matches read the stored documents directly.
            var profile = match.IsVersus ? Profiles.Of(player) : world.Documents.Load<Profile>(player.Id);
            shown["title"] = Envelopes.Write(Envelopes.Text(profile.Title));
            // Comment and follow status depend on who reads, so the same seat can look different
            // to two readers.
            shown["profile_comment"] = reader.Choose(profile.Comment);
            shown["guild_name"] = world.Guilds.MembershipOf(player)?.GuildName ?? "";
            shown["follow_status"] = (int)Follows.StatusOf(reader, player);
            var standing = match.IsVersus ? Rankings.UpdateStanding(player) : world.Documents.Load<Standing>(player.Id);
            shown["ranking"] = Envelopes.Write(Ladder.Describe(standing, standing));
            shown["total_battle_results"] = Envelopes.Write(DescribeRecord(profile, standing));
        }
    }
}
