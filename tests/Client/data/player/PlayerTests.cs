/*
 * Covers the player's data held in memory and on disk: settings files, the change from one account
 * to another, decks, cards and badges. The first two tests work on the static GameDatabase, with
 * LoadLocalSettings called before an account is saved, and then look at the files or at the state
 * after a cache clearing or an account change. The others build their own DeckList, UserCard or
 * GameBadge and need no account. PlayerFolder gives the saved files a place of their own for the
 * length of a test.
 */
using Brannock.Utility;
using Engine;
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
    public void SettingsOutliveTheGameAndItsCaches()
    {
        GameDatabase.LoadLocalSettings();
        ClientIdHelper.SaveClientId("me", "mika", false);
        // These are the values before anything is chosen; the next comparison shows which of them
        // changed.
        Assert.Equal((0.8f, 1f, true, true, GameLanguage.Ja), Show(GameDatabase.PlayerSettings));
        GameDatabase.PlayerSettings.VolumeBGM = 0.25f;
        GameDatabase.PlayerSettings.CurrentLanguageCode = "en";
        GameDatabase.Player.SetName("Mika");
        GameDatabase.Player.SetCrystal(30, 12);
        GameDatabase.UpdatePlayer();
        // The files are read directly from disk next, so the queued writes have to be done first.
        SaveQueue.Finish();

        var settings = JObject.Parse(File.ReadAllText(PlayerFolder.PathOf("data", "settings", "player.json")));
        Assert.Equal((0.25f, "en", true), ((float)settings["volumeBgm"]!, (string?)settings["currentLanguage"], (bool)settings["visibleEmote2"]!));
        var player = JObject.Parse(File.ReadAllText(PlayerFolder.PathOf("data", "settings", "user_info.json")));
        // The count of 28 fixes how many top-level properties are saved, so adding or dropping one
        // in user_info.json fails here.
        Assert.Equal(("Mika", 30, 12, 28), ((string?)player["userName"], (int)player["freeCrystal"]!, (int)player["tollCrystal"]!, player.Count));

        GameDatabase.AssetBundleManagerSettings.CurrentVersion = 7;
        // Clearing the cache keeps what belongs to the player, including the crystals at 30 + 12 =
        // 42, but takes the asset bundle version from 7 back to 0.
        GameDatabase.ClearCache();
        Assert.Equal((0.25f, 1f, true, true, GameLanguage.En), Show(GameDatabase.PlayerSettings));
        Assert.Equal(("mika", "Mika", 42), (GameDatabase.Player.OpenID, GameDatabase.Player.Name, GameDatabase.Player.TotalCrystal));
        Assert.Equal(0, GameDatabase.AssetBundleManagerSettings.CurrentVersion);
    }

    [Fact]
    public void AnAccountLeavesNothingToTheNextOne()
    {
        using var stage = new SteppedStage();
        GameDatabase.LoadLocalSettings();
        ClientIdHelper.SaveClientId("me", "mika", false);
        GameDatabase.Player.SetName("Mika");
        GameDatabase.Player.SetInvitedReserveCode("friend");
        GameDatabase.Player.SetUnsavedDeck(new UnsavedDeck { DeckNumber = 11 });
        GameDatabase.UserCard.SetCardData([Own(100, 2)]);
        GameDatabase.UserCard.SetBookmarkCard([100]);
        GameDatabase.DeckList.Initialize(11);
        // With 11 decks the indexes run from 0 to 10, so this picks the last one.
        GameDatabase.DeckList.SetActiveIndex(10);
        GameDatabase.Badge.Save(new BadgeEntry { Present = true });
        GameDatabase.StoryBeginner.Save(true);
        Notices.Schedule("A treasure box", "It is open.", TimeSpan.FromHours(1));
        // Saving the same open id again, even with overwriting on, is no change of account and
        // must keep everything set above.
        ClientIdHelper.SaveClientId("me", "mika", true);
        Assert.Equal(("Mika", 2, 10, true, 1), Show());

        // The first account is saved before the change, so the empty values below cannot come
        // merely from its data never having been stored.
        GameDatabase.Save();
        ClientIdHelper.SaveClientId("other", "yuki", true);
        Assert.Equal(("", 0, 0, false, 0), Show());
        // The invitation code outlives the change of account, whereas the unsaved deck goes with
        // the old one.
        Assert.Equal(("friend", null), (GameDatabase.Player.InvitedReserveCode, GameDatabase.Player.UnsavedDeck));
        Assert.Equal((false, false), (GameDatabase.UserCard.IsCardBookmark(100), GameDatabase.StoryBeginner.StoryCleared));

        static (string Name, int Cards, int Deck, bool HasPresent, int Notices) Show() => (
            GameDatabase.Player.Name,
            GameDatabase.UserCard.GetCardCount(100),
            GameDatabase.DeckList.ActiveDeckIndex,
            GameDatabase.Badge.IsBadge(GameBadgeType.Present),
            Notices.Scheduled.Count);
    }

    /// <summary>The server may have fewer places than before, when it goes on with an older copy of its data.</summary>
    [Fact]
    public void TheActiveDeckIsAlwaysOneOfTheList()
    {
        var decks = new DeckList();
        decks.Initialize(11);
        decks.SetActiveIndex(10);
        decks.Initialize(11);
        Assert.Equal(10, decks.ActiveDeckIndex);
        // Index 10 survives a second list of 11, but a list of 10 ends at index 9, so the choice
        // falls back to 0.
        decks.Initialize(10);
        Assert.Equal(0, decks.ActiveDeckIndex);
    }

    /// <summary>
    /// With sum on, card 100 goes from 2 to 2 + 3 = 5; with it off, the new count 3 replaces the 2.
    /// Card 200 is new and has 1 either way, and card 101, which the update leaves out, stays at 4.
    /// </summary>
    [Theory]
    [InlineData(true, 5, 1)]
    [InlineData(false, 3, 1)]
    public void BoughtCardsComeOnTopAndOthersStay(bool sum, int known, int added)
    {
        var cards = new UserCard();
        cards.SetCardData([Own(100, 2), Own(101, 4), Own(102, 0)]);
        // Kept to show that an update leaves an earlier view alone: before[100].Num must still be
        // 2 afterwards.
        var before = cards.Cards;
        cards.UpdateCardData([Own(100, 3), Own(200, 1)], sum);
        Assert.Equal((known, added, 4), (cards.GetCardCount(100), cards.GetCardCount(200), cards.GetCardCount(101)));
        // A card with a count of 0 stays in the collection but does not count as owned.
        Assert.Equal((true, false, 2), (cards.Cards.ContainsKey(102), cards.HasCard(102), before[100].Num));

        // Handing back the entry already held must not add it to itself: with sum on, 5 stays 5
        // and does not become 10.
        cards.UpdateCardData([cards.Cards[100]], sum);
        Assert.Equal(known, cards.GetCardCount(100));
        // The same id twice in one update throws, and the count of 4 checked next shows that
        // neither entry was applied.
        Assert.Throws<ArgumentException>(() => cards.UpdateCardData([Own(101, 1), Own(101, 1)], sum));
        Assert.Equal(4, cards.GetCardCount(101));
    }

    [Fact]
    public void BadgesOfRankingsFollowTheirParts()
    {
        var badge = new GameBadge();
        var heard = 0;
        badge.AddUpdateEventListener(_ => heard++);
        // Nothing has been saved into this GameBadge yet, so the badge is not set and listeners
        // hear nothing.
        badge.SetBadge(GameBadgeType.Story, true);
        Assert.Equal((false, 0), (badge.IsBadge(GameBadgeType.Story), heard));

        // The range goes by the numeric order of the enum, as does the maniac test below. A
        // ranking type added outside these bounds would not be covered.
        var ranking = Enum.GetValues<GameBadgeType>().Where(type => type is >= GameBadgeType.RankingSeason and <= GameBadgeType.RankingManiacSpellCount);
        badge.Save(new BadgeEntry());
        foreach (var type in ranking)
        {
            badge.SetBadge(type, true);
            var isManiac = type >= GameBadgeType.RankingManiacWinCount;
            // A part also lights the Ranking badge, except RankingRookie, and the maniac parts
            // light RankingManiac too. The type stands on both sides only so that a failure names
            // it.
            Assert.Equal((type, true, type != GameBadgeType.RankingRookie, isManiac), (type, badge.IsBadge(type), badge.IsBadge(GameBadgeType.Ranking), badge.IsBadge(GameBadgeType.RankingManiac)));
            // Clearing the badge of the whole must leave the part lit.
            badge.SetBadge(GameBadgeType.Ranking, false);
            Assert.True(badge.IsBadge(type));
            badge.SetBadge(type, false);
        }

        // One call comes from Save and three from the SetBadge calls for each of 17 types, 52 in
        // all. Clearing Ranking is heard even for RankingRookie, which never lit it.
        Assert.Equal(1 + (17 * 3), heard);
    }

    [Fact]
    public void An_unread_chat_outlasts_what_the_server_tells_of_news()
    {
        var badge = new GameBadge();
        badge.SetUnreadChat(true);
        // The empty entry comes after the unread chat was set, so it would clear Social and Guild
        // if the chat were not kept apart from it.
        badge.Save(new BadgeEntry());
        Assert.Equal((true, true, false), (badge.IsBadge(GameBadgeType.Social), badge.IsBadge(GameBadgeType.Guild), badge.IsBadge(GameBadgeType.GuildOffer)));
        badge.SetUnreadChat(false);
        Assert.False(badge.IsBadge(GameBadgeType.Social));
    }

    private static UserCardData Own(int id, int count) => new() { MasterId = id, Num = count };

    private static (float Music, float Effects, bool Emotes, bool Camera, GameLanguage Language) Show(PlayerSettings settings) =>
        (settings.VolumeBGM, settings.VolumeSE, settings.VisibleEmote, settings.PermissionFirstCheck, settings.GetLanguage());
}
