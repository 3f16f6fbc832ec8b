/*
 * Fills a player's profile card from one PlayerProfileData when loading starts. Setup writes the
 * identity first, then the record of ranked matches, then the current ranking, and small helpers
 * turn absent values into "--" and places without a medal into the common image. A missing
 * profile, record or ranking doesn't stop it: empty objects or null checks take their place.
 */
using System.Globalization;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Master;
using Requests;

namespace Game.Battle;

/// <summary>Who a player of this battle is and how they have fared, from "profileData".</summary>
public sealed class BattleProfileDialog : CommonDialog
{
    private const string Missing = "--";

    /// <summary>The places that have a medal; the image after theirs is for all others.</summary>
    private const int MedalPlaces = 3;

    [Fill] private Picture UserCharacterImage;
    [Fill] private Label UserTitleText, UserNameText, UserLevelText, UserGuildText, UserCommentText;
    [Fill] private Label UserRPText, UserBPText, RecordRPRankText, RecordBPRankText;
    [Fill] private Label UserWinText, UserLoseText, UserDrawText, UserRateText, UserMaxRankText, UserMaxRPText;
    [Fill] private List<SceneObject> UserRPRankImages = [], UserBPRankImages = [];
    [Fill] private RankEmblem rankEmblem;

    public override void StartLoading(ScreenData screenData)
    {
        Setup(screenData.GetValue<PlayerProfileData>("profileData") ?? new PlayerProfileData());
        base.StartLoading(screenData);
    }

    /// <summary>Cut off after one decimal; draws don't count.</summary>
    internal static string WinRate(int wins, int losses) =>
        string.Create(CultureInfo.InvariantCulture, $"{(wins + losses < 1 ? 0 : wins * 1000L / (wins + losses) / 10f)}%");

    private static string OrMissing(int? value) => value is null ? Missing : $"{value}";

    private static void ShowPlace(int place, List<SceneObject> images, Label text)
    {
        // Place 2 gives index 1. Place 0, a negative one or place 4 gives index 3, so the image
        // for all others has to be the fourth in the list.
        var shown = place is >= 1 and <= MedalPlaces ? place - 1 : MedalPlaces;
        for (var i = 0; i < images.Count; i++)
            images[i].SetActive(i == shown);
        text.Text = place == 0 ? Missing : $"{place}";
    }

    private void Setup(PlayerProfileData profile)
    {
        UserTitleText.Text = profile.Title?.Text ?? "";
        UserNameText.Text = profile.UserName?.Text ?? "";
        UserLevelText.Text = $"{profile.Level}";
        UserGuildText.Text = string.IsNullOrEmpty(profile.GuildName) ? Missing : profile.GuildName;
        UserCommentText.Text = profile.ProfileCommenct ?? "";
        CharaImageUtils.LoadSpriteByPlateId(profile.PlateId, UserCharacterImage.Expect());

        // An empty record stands in when the profile has none, so the texts below show its
        // defaults.
        var record = profile.TotalBattleResults ?? new PlayerProfileData.TotalBattleResult();
        UserWinText.Text = $"{record.RankMatchWinCount}";
        UserLoseText.Text = $"{record.RankMatchLossCount}";
        UserDrawText.Text = $"{record.RankMatchDrawCount}";
        // 2 wins and 1 loss give 2000 / 3 = 666 in whole numbers, then 66.6%. Without wins and
        // losses the rate is 0%.
        UserRateText.Text = WinRate(record.RankMatchWinCount, record.RankMatchLossCount);
        // An empty grade string counts as no grade, and the level is then left out with it.
        UserMaxRankText.Text = GameUtility.GetGradeString(record.BestGrade, "") is { Length: > 0 } grade ? $"{grade} {record.BestGradeLevel}" : Missing;
        UserMaxRPText.Text = OrMissing(record.BestRatingPoint);

        var ranking = profile.Ranking;
        UserRPText.Text = OrMissing(ranking?.RatingPoint);
        UserBPText.Text = OrMissing(ranking?.BattlePoint);
        // A best rating below 0 forces place 0, so the text reads "--" even if the ranking holds a
        // place.
        ShowPlace(record.BestRatingPoint < 0 ? 0 : ranking?.RpRanking ?? 0, UserRPRankImages, RecordRPRankText);
        ShowPlace(ranking?.BpRanking ?? 0, UserBPRankImages, RecordBPRankText);
        rankEmblem.Show(ranking?.Rank is not null);
        if (ranking?.Rank is { } rank)
            rankEmblem.Setup(rank.Grade, rank.Level);
    }
}
