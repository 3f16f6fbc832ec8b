/*
 * Builds the relative paths of the API's calls, grouped by feature in nested classes, and joins a
 * path to a base address. A caller takes a path from one of the groups and, where it needs the
 * full address, passes it to CreateAbsoluteUrl, as the distributor call does. Text arguments go
 * through Segment, numbers are put in as they are, and card types become a word through
 * GetCardTypeName. The paths have no leading slash, and nothing here sends a request or changes
 * state.
 */
using Game.Cards;

/// <summary>The paths of all calls of the API. Texts in them may be anything that a player has typed.</summary>
public static class GameUrlBuilder
{
    /// <summary>Joins two parts of an address; where neither has a slash, one goes between them.</summary>
    public static string CreateAbsoluteUrl(string? baseUrl, string? endpointUrl)
    {
        // Null counts as empty from here on. The base "api" and the path "home/index" give
        // "api/home/index", and so does the base "api/", because its own slash is used; two nulls
        // give a lone slash.
        baseUrl ??= "";
        endpointUrl ??= "";
        return baseUrl.EndsWith('/') || endpointUrl.StartsWith('/') ? baseUrl + endpointUrl : $"{baseUrl}/{endpointUrl}";
    }

    /// <param name="cardType">A <see cref="CardBasicType"/>.</param>
    public static string GetCardTypeName(int cardType) => cardType == (int)CardBasicType.Shield ? "shield" : "card";

    /// <summary>
    /// Percent-encodes a text so that it stays one part of the path: "a/b" becomes "a%2Fb" and
    /// "a?b" becomes "a%3Fb". Without this a typed slash or question mark would lead to a different
    /// call. Callers pass the raw text, since one that is already encoded would be encoded twice,
    /// "%2F" becoming "%252F". Null throws.
    /// </summary>
    private static string Segment(string text) => Uri.EscapeDataString(text);

    public static class Item
    {
        /// <summary>
        /// A field and not a method like its counterparts in the other groups, so it is read
        /// without parentheses.
        /// </summary>
        public static readonly string GetList = "user/item/list";
    }

    /// <summary>
    /// The distributor path is posted before there is a session, and the register and start paths
    /// are what HttpGameSession is constructed with, in that order.
    /// </summary>
    public static class Client
    {
        public static string Distributor() => "client/distributor";

        public static string SessionRegister() => "client/register";

        /// <summary>
        /// The one path of this group that does not begin with client/.
        /// </summary>
        public static string SessionStart() => "session/start";

        public static string LinkagePassword() => "client/linkage_password";

        public static string ComfirmLinkage() => "client/confirm_linkage";

        public static string Link() => "client/link";

        public static string AssetBundleVersion() => "client/assetbundle_version";
    }

    public static class Home
    {
        public static string Index() => "home/index";

        public static string Prepare() => "home/prepare";

        public static string News() => "home/news";
    }

    public static class Room
    {
        public static string Create() => "room/create";

        public static string Join() => "room/join";

        public static string Current() => "room/current";

        public static string Giveup() => "room/giveup";

        public static string Reconnect() => "room/reconnect";

        /// <summary>
        /// The scenario is part of the path, so 12 gives "room/scenario/12"; the other room paths
        /// are fixed.
        /// </summary>
        public static string Solo(int scenarioId) => $"room/scenario/{scenarioId}";

        public static string Watchable() => "room/watchable";

        public static string Watch() => "room/watch";

        public static string Replay() => "room/replay";
    }

    public static class Matching
    {
        public static string Start() => "matching/start";
    }

    public static class Practice
    {
        public static string Index() => "practice/index";
    }

    public static class FreeBattle
    {
        /// <summary>
        /// The path says free_battle_solo, so it cannot be derived from the name of the class.
        /// </summary>
        public static string Index() => "free_battle_solo/index";
    }

    public static class BattleHistory
    {
        public static string Index() => "battle_history/index";
    }

    public static class Checkrune
    {
        public static string Index() => "checkrune/index";
    }

    public static class SerialCode
    {
        public static string Input() => "serial_code/input";
    }

    public static class Notice
    {
        /// <summary>
        /// Lies under info/, whatever the class is called.
        /// </summary>
        public static string Read() => "info/read";
    }

    public static class Platform
    {
        public static string StoreReview() => "platform/store/review";
    }

    public static class CardDetail
    {
        /// <summary>
        /// The type goes in as a word. Id 7 gives "master_data/shield/7/show" for the value of
        /// CardBasicType.Shield and "master_data/card/7/show" for any other number.
        /// </summary>
        public static string Show(int cardType, int masterCardId) => $"master_data/{GetCardTypeName(cardType)}/{masterCardId}/show";
    }

    /// <summary>
    /// An open id appears in the path only where a method takes one; the other paths do not say
    /// which player is meant.
    /// </summary>
    public static class Profile
    {
        public static string Get(string openId) => $"profile/{Segment(openId)}";

        public static string UpadtePlate() => "profile/update_plate";

        public static string UpdateName() => "profile/update_name";

        public static string UpdateComment() => "profile/update_comment";

        public static string UpdateTitles() => "profile/update_titles";

        public static string GetTitles() => "profile/get_titles";

        public static string UpdateTitle() => "profile/update_title";

        /// <summary>
        /// The id stands in the middle here and in the two methods below. Escaping keeps the
        /// closing word in its place: the id "a/b" gives "profile/message/a%2Fb/index".
        /// </summary>
        public static string MessageIndex(string openId) => $"profile/message/{Segment(openId)}/index";

        public static string MessagePost(string openId) => $"profile/message/{Segment(openId)}/post";

        public static string MessageDelete(string openId) => $"profile/message/{Segment(openId)}/delete";

        public static string MessageSeen() => "profile/message/seen";

        /// <summary>
        /// Grouped with the profile, but its path lies under review/.
        /// </summary>
        public static string ReviewLikeHistory() => "review/like/history";

        public static string UpdateBattleWatchingAllow() => "profile/update_battle_watching_allow";
    }

    public static class Shop
    {
        public static string Top() => "shop/top";

        public static string cardPackPurchase() => "shop/card_pack_purchase";

        public static string itemPurchase() => "shop/item_purchase";

        public static string cardPackRateList() => "shop/card_pack_rate_list";

        public static string cardPackStoryList() => "shop/card_pack_story_list";

        /// <summary>
        /// Has a level of its own for fixed_pack, where the card pack paths join their words with
        /// underscores.
        /// </summary>
        public static string fixedPackPurchase() => "shop/fixed_pack/purchase";
    }

    /// <summary>
    /// The deck's id is a text here and is escaped, unlike the numeric ids of the Deck group.
    /// </summary>
    public static class DeckShop
    {
        public static string Show(string shopDeckId) => $"deck_shop/show/{Segment(shopDeckId)}";

        public static string Purchase(string shopDeckId) => $"deck_shop/purchase/{Segment(shopDeckId)}";
    }

    public static class Deck
    {
        public static string Create() => "deck/create";

        public static string Index() => "deck/index";

        /// <summary>
        /// The id comes before the verb, here and in Delete: deck 5 gives "deck/5/update".
        /// </summary>
        public static string Update(int deckId) => $"deck/{deckId}/update";

        public static string Delete(int deckId) => $"deck/{deckId}/delete";

        /// <summary>
        /// Here initial_deck is the last part under deck/, while the DefaultDeck group has it as
        /// the first part; the two lead to different calls.
        /// </summary>
        public static string Beginner() => "deck/initial_deck";

        public static string PrepareSlot() => "deck/extend/prepare";

        public static string PurchaseSlot() => "deck/extend/purchase";
    }

    public static class DefaultDeck
    {
        public static string Give() => "initial_deck/give";

        public static string ShowList() => "initial_deck/show_list";
    }

    public static class Present
    {
        public static string Index() => "present/index";

        public static string Receive() => "present/receive";

        public static string History() => "present/history";
    }

    public static class Tutorial
    {
        /// <summary>
        /// Tutorial 3 gives "tutorial/3/start". Resume and Finish put the id in the same place, and
        /// the remaining paths of the group carry none.
        /// </summary>
        public static string Start(int tutorialId) => $"tutorial/{tutorialId}/start";

        public static string Store() => "tutorial/store";

        public static string Resume(int tutorialId) => $"tutorial/{tutorialId}/resume";

        public static string Current() => "tutorial/current";

        public static string InitialCheck() => "tutorial/initial_check";

        public static string Finish(int tutorialId) => $"tutorial/{tutorialId}/finish";
    }

    public static class Story
    {
        /// <summary>
        /// The type stays a number and is not turned into a word as card types are: 2 gives
        /// "story/2".
        /// </summary>
        public static string Index(int storyType) => $"story/{storyType}";

        public static string FirstMoviePlayed() => "story/first_movie_played";
    }

    public static class Mission
    {
        public static string Index() => "mission/index";

        /// <summary>
        /// The path says read where the method says List; type 4 gives "mission/read/4".
        /// </summary>
        public static string List(int missionType) => $"mission/read/{missionType}";
    }

    public static class Bookmark
    {
        public static string Index() => "bookmark/index";

        /// <summary>
        /// Differs from Delete in the last word only, so the same two arguments create and remove
        /// the same bookmark: id 7 of a shield gives "bookmark/shield/7/create".
        /// </summary>
        public static string Create(int cardType, int masterCardId) => $"bookmark/{GetCardTypeName(cardType)}/{masterCardId}/create";

        public static string Delete(int cardType, int masterCardId) => $"bookmark/{GetCardTypeName(cardType)}/{masterCardId}/delete";
    }

    /// <summary>
    /// Three kinds of id follow the card type here: masterCardId, baseId and cardReviewId. All are
    /// plain ints, so the compiler does not notice when one is passed for another.
    /// </summary>
    public static class Review
    {
        public static string index(int cardType, int masterCardId) => $"review/{GetCardTypeName(cardType)}/{masterCardId}/index";

        public static string ReviewCreate(int cardType, int baseId) => $"review/{GetCardTypeName(cardType)}/{baseId}/create";

        public static string ReviewDelete(int cardType, int masterCardId) => $"review/{GetCardTypeName(cardType)}/{masterCardId}/delete";

        /// <summary>
        /// The word report comes before the card type, and the id is that of a review and not of a
        /// card: review 50 of a shield gives "review/report/shield/50".
        /// </summary>
        public static string ReviewReport(int cardType, int cardReviewId) => $"review/report/{GetCardTypeName(cardType)}/{cardReviewId}";

        /// <summary>
        /// The stars come last, so three stars for base id 12 of a card give
        /// "review/card/12/set_star/3". The number goes in as given, and its range is up to the
        /// caller.
        /// </summary>
        public static string ReviewSetStar(int cardType, int baseId, int star) => $"review/{GetCardTypeName(cardType)}/{baseId}/set_star/{star}";

        /// <summary>
        /// Built like the report path, with like before the type and the id of a review after it.
        /// </summary>
        public static string LikeCreate(int cardType, int cardReviewId) => $"review/like/{GetCardTypeName(cardType)}/{cardReviewId}/create";

        public static string LikeDelete(int cardType, int cardReviewId) => $"review/like/{GetCardTypeName(cardType)}/{cardReviewId}/delete";

        public static string StarCount() => "review/star_count";

        public static string StarAverage() => "review/star_average";
    }

    public static class Recycle
    {
        /// <summary>
        /// The path names only the type, not which cards are to go.
        /// </summary>
        public static string Delete(int cardType) => $"recycle/{GetCardTypeName(cardType)}/delete";

        /// <summary>
        /// The kind is chosen by the method and written out, so no card type number is needed here.
        /// </summary>
        public static class Bulk
        {
            public static string Card() => "recycle/card/overflowed/delete";

            public static string Shield() => "recycle/shield/overflowed/delete";
        }
    }

    public static class Craft
    {
        /// <summary>
        /// Takes a long, unlike the int ids of the other groups, and card or shield is chosen by
        /// the method instead of a cardType argument.
        /// </summary>
        public static string CreateCard(long cardId) => $"craft/card/{cardId}/create";

        public static string CreateShield(long shieldId) => $"craft/shield/{shieldId}/create";
    }

    public static class Friend
    {
        public static string Index() => "invitation/index";

        /// <summary>
        /// Lies under invitation/ like the index, with the escaped id as the last part.
        /// </summary>
        public static string Invite(string id) => $"invitation/invited/{Segment(id)}";
    }

    public static class Follow
    {
        /// <summary>
        /// The TYPE_ words are meant for Index, so this one gives "follow/mutual/index". Escaping
        /// leaves letters and underscores alone, and "not_mutual" arrives unchanged.
        /// </summary>
        public const string TYPE_MUTUAL = "mutual";
        public const string TYPE_NOT_MUTUAL = "not_mutual";
        public const string TYPE_FOLLOWER = "follower";
        /// <summary>
        /// The SEARCH_TYPE_ words go with Search, and this one gives "follow/id/search". Both
        /// methods take a plain string, so a word from the wrong set still compiles.
        /// </summary>
        public const string SEARCH_TYPE_ID = "id";
        public const string SEARCH_TYPE_NAME = "name";

        public static string Index(string type) => $"follow/{Segment(type)}/index";

        /// <summary>
        /// The open id takes the place that the type word has in Index; only the last part tells
        /// the calls apart.
        /// </summary>
        public static string FollowReqest(string openId) => $"follow/{Segment(openId)}/follow";

        public static string UnFollowReqest(string openId) => $"follow/{Segment(openId)}/unfollow";

        public static string Search(string type) => $"follow/{Segment(type)}/search";
    }

    /// <summary>
    /// Detail has one part more when a term is given: ranking "r1" alone gives "ranking/detail/r1",
    /// and with the term "t2" it gives "ranking/detail/r1/t2".
    /// </summary>
    public static class Ranking
    {
        public static string Index() => "ranking/index";

        public static string RookieIndex() => "ranking/rookie";

        /// <param name="rankingId">Which ranking.</param>
        /// <param name="termId">Which of its terms; null or empty for the present one.</param>
        public static string Detail(string rankingId, string? termId) =>
            string.IsNullOrEmpty(termId) ? $"ranking/detail/{Segment(rankingId)}" : $"ranking/detail/{Segment(rankingId)}/{Segment(termId)}";
    }

    public static class TreasureBox
    {
        public static string Index() => "treasure_box/index";

        public static string Open(int slotNo) => $"treasure_box/open/{slotNo}";

        public static string ForceOpen(int slotNo) => $"treasure_box/force_open/{slotNo}";

        /// <summary>
        /// The slot comes first and then the master id, so slot 2 and id 15 give
        /// "treasure_box/put/2/15". Both are ints, and swapped arguments would compile.
        /// </summary>
        public static string Put(int slotNo, int masterId) => $"treasure_box/put/{slotNo}/{masterId}";
    }

    /// <summary>
    /// The paths are spread over four roots: guild/, guild_chat/, guild_join/ and guild_invite/.
    /// Methods take a guildId or an openId, both plain strings, so the parameter name is what tells
    /// whether a guild or a player is expected.
    /// </summary>
    public static class Guild
    {
        public static string ChatEntry() => "guild_chat/entry";

        /// <summary>
        /// The timestamp is a text that picks out the message. Escaping matters for its usual
        /// signs: a colon becomes "%3A" and a plus "%2B".
        /// </summary>
        public static string DeleteChat(string timestamp) => $"guild_chat/delete/{Segment(timestamp)}";

        public static string GetTimestamp() => "guild_chat/latest_timestamp";

        public static string Create() => "guild/create";

        public static string UpdateName() => "guild/update_name";

        public static string UpdateDescription() => "guild/update_description";

        public static string UpdateApproval() => "guild/update_accept_condition";

        public static string Leave() => "guild/leave";

        public static string Delete() => "guild/dissolve";

        public static string Show(string guildId) => $"guild/show/{Segment(guildId)}";

        /// <summary>
        /// The word self stands where the other overload puts the guild's id.
        /// </summary>
        public static string Show() => "guild/show/self";

        public static string Find(string guildId) => $"guild/search/{Segment(guildId)}";

        public static string GuildListSearch() => "guild/recommend_search";

        public static string ChangeMaster(string openId) => $"guild/delegate_leader/{Segment(openId)}";

        public static string ChangeSubMaster(string openId) => $"guild/assign_sub_leader/{Segment(openId)}";

        public static string RemoveSubMaster(string openId) => $"guild/oust_sub_leader/{Segment(openId)}";

        public static string RemoveMember(string openId) => $"guild/expel/{Segment(openId)}";

        /// <summary>
        /// Join and JoinCancel name the guild, while RequestAccept and RequestRefuse name the
        /// player, since they answer from the guild's side.
        /// </summary>
        public static string Join(string guildId) => $"guild_join/request/{Segment(guildId)}";

        public static string JoinCancel(string guildId) => $"guild_join/cancel/{Segment(guildId)}";

        public static string RequestAccept(string openId) => $"guild_join/accept/{Segment(openId)}";

        public static string RequestRefuse(string openId) => $"guild_join/reject/{Segment(openId)}";

        /// <summary>
        /// Here user_index goes with a list of guilds, and guild_index below with a list of
        /// members; the invitations further down use the same pair.
        /// </summary>
        public static string GuildListApplied() => "guild_join/user_index";

        public static string MemberListRequested() => "guild_join/guild_index";

        /// <summary>
        /// The reverse of joining: Scout and ScoutCancel name the player, and the two answers to
        /// them name the guild.
        /// </summary>
        public static string Scout(string openId) => $"guild_invite/invite/{Segment(openId)}";

        public static string ScoutCancel(string openId) => $"guild_invite/cancel/{Segment(openId)}";

        public static string ScoutAccept(string guildId) => $"guild_invite/accept/{Segment(guildId)}";

        public static string ScoutRefuse(string guildId) => $"guild_invite/reject/{Segment(guildId)}";

        public static string GuildListScouted() => "guild_invite/user_index";

        public static string MemberListScout() => "guild_invite/users";

        public static string MemberListScouting() => "guild_invite/guild_index";
    }
}
