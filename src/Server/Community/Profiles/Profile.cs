using Server.Battle;
using Server.State;

namespace Server.Community;

/// <summary>What a player shows of themselves besides name and plate, and what they have achieved.</summary>
internal sealed class Profile : IDocument
{
    public static readonly Migration[] Migrations =
    [
        new(
            "profiles/seen",
            """
            update documents set content = json_set(
                content,
                '$.FirstNewFollow', iif(content ->> 'HasNewFollower', content ->> 'FirstNewFollow', null),
                '$.FirstNewOffer', iif(content ->> 'HasGuildNews', content ->> 'FirstNewOffer', null))
            where name = 'profile' and json_valid(content);
            """),
    ];

    public static string Name => "profile";

    /// <summary>What a person has typed is the same in both languages.</summary>
    public Phrase Comment { get; set; } = new("", "");

    /// <summary>The upper word, the link and the lower word; 0 where there is none.</summary>
    public int[] TitleIds { get; set; } = [.. Titles.First];

    public Phrase Title => Titles.Compose(TitleIds);

    /// <summary>By name, so that those are kept which only another version counts.</summary>
    public Dictionary<string, int> Feats { get; init; } = [];

    public int RankedBattles => CountOf(Feat.RankedWins) + CountOf(Feat.RankedLosses) + CountOf(Feat.RankedDraws);

    /// <summary>The highest <see cref="Standing.Rank"/> so far.</summary>
    public int BestRank { get; set; }

    public int? BestRating { get; set; }

    public DateTime? SeenAt { get; set; }

    /// <summary>There is a title that the player has earned since they last looked into their profile.</summary>
    public bool HasNews { get; set; }

    /// <summary>There is a title that the player has not found among theirs yet.</summary>
    public bool HasNewTitle { get; set; }

    /// <summary>The first follow since the player last looked at their followers.</summary>
    public int? FirstNewFollow { get; set; }

    /// <summary>The first invitation to a guild, or request to their own, that the player has not seen; 0 after a guild has taken them in.</summary>
    public int? FirstNewOffer { get; set; }

    public int CountOf(Feat feat) => Feats.GetValueOrDefault(feat.ToString());

    public void SetCount(Feat feat, int count) => Feats[feat.ToString()] = count;

    public void Count(Feat feat, int times = 1) => SetCount(feat, CountOf(feat) + times);

    /// <summary>Books a ranked battle, after which the player stands like this.</summary>
    public void Book(BattleResult result, Standing standing)
    {
        Count(result switch { BattleResult.Win => Feat.RankedWins, BattleResult.Lose => Feat.RankedLosses, _ => Feat.RankedDraws });
        BestRank = Math.Max(BestRank, standing.Rank);
        if (standing.Rating is { } rating)
            BestRating = Math.Max(BestRating ?? rating, rating);
    }
}
