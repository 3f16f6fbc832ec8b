using Game.Settings;
using Newtonsoft.Json.Linq;
using Requests.Http;
using Xunit;

namespace Client.Tests;

/// <summary>What the game remembers of the player.</summary>
public sealed class PlayerTests : IDisposable
{
    private readonly PlayerFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void SettingsOutliveTheGameAndReturnToTheirDefaults()
    {
        GameDatabase.LoadLocalSettings();
        ClientIdHelper.SaveClientId("me", "mika", false);
        Assert.Equal((0.8f, 1f, true, true, GameLanguage.Ja), Show(GameDatabase.PlayerSettings));
        GameDatabase.PlayerSettings.VolumeBGM = 0.25f;
        GameDatabase.PlayerSettings.CurrentLanguageCode = "en";
        GameDatabase.Player.SetName("Mika");
        GameDatabase.Player.SetCrystal(30, 12);
        GameDatabase.UpdatePlayer();

        var settings = JObject.Parse(File.ReadAllText(PlayerFolder.PathOf("data", "settings", "player.json")));
        Assert.Equal((0.25f, "en", true), ((float)settings["volumeBgm"]!, (string?)settings["currentLanguage"], (bool)settings["visibleEmote2"]!));
        var player = JObject.Parse(File.ReadAllText(PlayerFolder.PathOf("data", "settings", "user_info.json")));
        Assert.Equal(("Mika", 30, 12, 24), ((string?)player["userName"], (int)player["freeCrystal"]!, (int)player["tollCrystal"]!, player.Count));

        GameDatabase.ClearCache();
        Assert.Equal((0.8f, 1f, true, true, GameLanguage.Ja), Show(GameDatabase.PlayerSettings));
        Assert.Equal(("mika", "", 0), (GameDatabase.Player.OpenID, GameDatabase.Player.Name, GameDatabase.Player.TotalCrystal));
    }

    [Theory]
    [InlineData(true, 5, 1)]
    [InlineData(false, 3, 1)]
    public void BoughtCardsComeOnTopAndOthersStay(bool sum, int known, int added)
    {
        var cards = new UserCard();
        cards.SetCardData([Own(100, 2), Own(101, 4), Own(102, 0)]);
        var before = cards.Cards;
        cards.UpdateCardData([Own(100, 3), Own(200, 1)], sum);
        Assert.Equal((known, added, 4), (cards.GetCardCount(100), cards.GetCardCount(200), cards.GetCardCount(101)));
        Assert.Equal((true, false, 2), (cards.Cards.ContainsKey(102), cards.HasCard(102), before[100].Num));

        cards.UpdateCardData([cards.Cards[100]], sum);
        Assert.Equal(known, cards.GetCardCount(100));
        Assert.Throws<ArgumentException>(() => cards.UpdateCardData([Own(101, 1), Own(101, 1)], sum));
        Assert.Equal(4, cards.GetCardCount(101));
    }

    [Fact]
    public void BadgesOfRankingsFollowTheirParts()
    {
        var badge = new GameBadge();
        var heard = 0;
        badge.AddUpdateEventListener(_ => heard++);
        badge.SetBadge(GameBadgeType.Story, true);
        Assert.Equal((false, 0), (badge.IsBadge(GameBadgeType.Story), heard));

        var ranking = Enum.GetValues<GameBadgeType>().Where(type => type is >= GameBadgeType.RankingSeason and < GameBadgeType.None);
        badge.Save(new BadgeEntry());
        foreach (var type in ranking)
        {
            badge.SetBadge(type, true);
            var isManiac = type >= GameBadgeType.RankingManiacWinCount;
            Assert.Equal((type, true, type != GameBadgeType.RankingRookie, isManiac), (type, badge.IsBadge(type), badge.IsBadge(GameBadgeType.Ranking), badge.IsBadge(GameBadgeType.RankingManiac)));
            badge.SetBadge(GameBadgeType.Ranking, false);
            Assert.True(badge.IsBadge(type));
            badge.SetBadge(type, false);
        }

        Assert.Equal(1 + (17 * 3), heard);
    }

    private static UserCardData Own(int id, int count) => new() { MasterId = id, Num = count };

    private static (float Music, float Effects, bool Emotes, bool Camera, GameLanguage Language) Show(PlayerSettings settings) =>
        (settings.VolumeBGM, settings.VolumeSE, settings.VisibleEmote, settings.PermissionFirstCheck, settings.GetLanguage());
}
