using System.Globalization;
using Engine;
using Game.Master;
using Requests.Http;

/// <summary>A profile as the server holds it; an edit changes it once the server has agreed.</summary>
public sealed class ProfileData(ProfileReceiveData.ProfileEntry entry)
{
    public string Name { get; set; } = entry.Name ?? "";

    public string OpenId { get; set; } = "";

    public bool IsSelf { get; } = entry.Self;

    public int PlateId { get; set; } = entry.PlateId;

    public int Level { get; } = entry.Level;

    public string GuildName { get; } = entry.GuildName ?? "";

    public FollowStatus FollowStatus { get; set; } = (FollowStatus)(entry.FollowStatus ?? 0);

    public int? RatingPoint { get; } = entry.CurrentBattleResults.RatingPoint;

    public int RankMatchWinCount { get; } = entry.TotalBattleResults.RankMatchWinCount;

    public int RankMatchLossCount { get; } = entry.TotalBattleResults.RankMatchLossCount;

    public int RankMatchDrawCount { get; } = entry.TotalBattleResults.RankMatchEvenCount;

    public int RankGrade { get; } = entry.CurrentBattleResults.Grade;

    public int RankGradeLevel { get; } = entry.CurrentBattleResults.GradeLevel;

    public int BestRankGrade { get; } = entry.TotalBattleResults.BestGrade;

    public int BestRankGradeLevel { get; } = entry.TotalBattleResults.BestGradeLevel;

    /// <summary>-1 where there is none.</summary>
    public int BestRatingPoint { get; } = entry.TotalBattleResults.BestRatingPoint;

    public string? DisplayTitle { get; } = entry.DisplayTitle;

    public string ProfileComment { get; set; } = entry.ProfileComment ?? "";

    /// <summary>The plate's portrait, once it has been loaded.</summary>
    public Sprite? PlateSprite { get; private set; }

    public List<PlateData> Plates { get; } = [.. (entry.Plates ?? []).Select(plate => new PlateData(plate))];

    /// <summary>The share of wins, cut to a tenth of a percent. Draws don't count.</summary>
    public string WinRateText
    {
        get
        {
            var total = (long)RankMatchWinCount + RankMatchLossCount;
            return string.Create(CultureInfo.InvariantCulture, $"{(total == 0 ? 0 : RankMatchWinCount * 1000L / total / 10f)}%");
        }
    }

    /// <summary>The id in groups of three, counted from its end.</summary>
    public string GroupedOpenId => string.Concat(OpenId.Select((digit, i) => i > 0 && (OpenId.Length - i) % 3 == 0 ? $" {digit}" : $"{digit}"));

    /// <summary>Calls back with nothing for a plate without a portrait.</summary>
    public void LoadPlateSprite(Action<Sprite?>? callback)
    {
        if (!CharaImageUtils.LoadSpriteByPlateId(PlateId, Take))
            Take(null);

        void Take(Sprite? sprite)
        {
            PlateSprite = sprite;
            callback?.Invoke(sprite);
        }
    }
}
