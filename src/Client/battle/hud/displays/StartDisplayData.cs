/*
 * Fills the name, title, level, guild and ranking fields of one player from a profile and starts
 * loading the portrait. Show does this in one pass and leaves the ranking to ShowRanking. The
 * portrait may come later than the texts, so the caller learns through onLoaded when there is
 * nothing more to wait for.
 */
using Brannock.UI;
using Engine;
using Game.Master;
using Requests;

namespace Game.Battle;

/// <summary>One player's half of the <see cref="BattleStartDisplay"/>.</summary>
public sealed class StartDisplayData : Component
{
    private const string NoRating = "----------";

    [Fill] private RankEmblem Emblem;
    [Fill] private Label NameText, Title, Level, GuildName, RatingPoint, BattlePoint;
    [Fill] private SceneObject GuildObject, RatingPointObject, BattlePointObject;

    /// <summary>Keeps the picture of its template where a plate has no portrait.</summary>
    [Fill] private Picture CharaImage;

    public void Show(PlayerProfileData profile, bool hasGauges, Action onLoaded)
    {
        NameText.Text = profile.UserName?.Text ?? "";
        Title.Text = profile.Title?.Text ?? "";
        Level.Text = $"{profile.Level}";
        GuildObject.SetActive(!string.IsNullOrEmpty(profile.GuildName));
        GuildName.Text = profile.GuildName ?? "";
        ShowRanking(profile.Ranking, hasGauges);
        var hasPortrait = CharaImageUtils.LoadSpriteByPlateId(profile.PlateId, sprite =>
        {
            CharaImage.Sprite = sprite;
            onLoaded();
        });
        // With no portrait to load, the end is reported here; otherwise a waiter such as
        // PictureWait would hold until its time limit.
        if (!hasPortrait)
            onLoaded();
    }

    private void ShowRanking(RankDetailData? ranking, bool hasGauges)
    {
        RatingPointObject.SetActive(ranking is not null);
        BattlePointObject.SetActive(ranking is not null);
        // The dashes show only for a ranking without a rating, as a missing ranking hides the
        // whole object.
        RatingPoint.Text = ranking?.RatingPoint is { } rating ? $"{rating}" : NoRating;
        BattlePoint.Text = $"{ranking?.BattlePoint}";
        Emblem.Show(ranking?.Rank is not null);
        if (ranking is not { Rank: { } rank })
            return;
        // Missing win or loss figures count as 0 in the gauges.
        if (hasGauges)
            Emblem.Setup(rank.Grade, rank.Level, ranking.Win?.Requirement ?? 0, ranking.Win?.Current ?? 0, ranking.Loss?.Requirement ?? 0, ranking.Loss?.Current ?? 0);
        else
            Emblem.Setup(rank.Grade, rank.Level);
    }
}
