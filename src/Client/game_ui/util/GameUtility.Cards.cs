/*
 * Turns the ids and enum values of cards into objects and texts that screens can show. Card and
 * Shield have CardManager create the object, and the names and the player's own lists build on
 * them; expansions, tribes and voices are looked up in the tables of MasterDataManager. The type,
 * skill and element texts share Text, names share NameOr, and the lists of all cards and shields
 * share AllBut. An id that leads nowhere ends as null, an empty text, a general word or a skipped
 * entry, depending on the method.
 */
using Engine;
using Game.Cards;
using Game.Master;
using Game.Skills;

public static partial class GameUtility
{
    /// <summary>
    /// Null without an id, and also while there is no CardManager; callers must allow for both.
    /// </summary>
    public static ICard? Card(int? masterId) => masterId is { } id ? CardManager.Instance?.CreateMasterCard(id) : null;

    public static IShield? Shield(int? masterId) => masterId is { } id ? CardManager.Instance?.CreateMasterShield(id) : null;

    /// <summary>A card's name; the word for cards when the id is unknown, and nothing without an id.</summary>
    public static string CardName(int? masterId) => masterId is null ? "" : NameOr(Card(masterId)?.Name, "Common/common_24");

    /// <summary>A shield's name; the word for shields when the id is unknown.</summary>
    public static string ShieldName(int? masterId) => NameOr(Shield(masterId ?? 0)?.Name, "Common/common_75");

    /// <summary>The player's cards with their numbers.</summary>
    public static List<UICardData> GetUserCardData() =>
    [
        .. from owned in GameDatabase.UserCard.Cards.Values
           let card = Card(owned.MasterId)
           where card is not null
           select new UICardData(card) { Num = owned.Num },
    ];

    /// <summary>The player's shields with their numbers.</summary>
    public static List<UICardData> GetUserShieldData() =>
    [
        .. from owned in GameDatabase.UserCard.Shields.Values
           let shield = Shield(owned.MasterId)
           where shield is not null
           select new UICardData(shield) { Num = owned.Num },
    ];

    /// <summary>All cards of the game but some.</summary>
    public static List<UICardData> GetMasterCardData(List<UICardData>? except = null) =>
        [.. AllBut(except, CardManager.Instance?.GetCardMasterData(), card => card.MasterId).Select(card => new UICardData(card))];

    /// <summary>All shields of the game but some.</summary>
    public static List<UICardData> GetMasterShieldData(List<UICardData>? except = null) =>
        [.. AllBut(except, CardManager.Instance?.GetShieldMasterData(), shield => shield.MasterShieldId).Select(shield => new UICardData(shield))];

    /// <summary>
    /// Null also while the table has no Latest.
    /// </summary>
    public static MasterCardExpansionData? GetExpansionData(int expansionId) => MasterDataManager.CardExpansionSources.Latest?.GetById(expansionId);

    /// <summary>
    /// A type outside these four becomes null here and an empty text in Text.
    /// </summary>
    public static string GetCardTypeText(CardType type) => Text(type switch
    {
        CardType.Unit => "Common/common_128",
        CardType.Legendary => "Common/common_127",
        CardType.Spell => "Common/common_129",
        CardType.Shield => "Common/common_75",
        _ => null,
    });

    /// <summary>
    /// The terms' numbers don't follow the types, with Open at 54, Close at 55 and Break at 141, so
    /// a new type needs its own line here.
    /// </summary>
    public static string GetSkillTypeText(SkillType type) => Text(type switch
    {
        SkillType.Open => "Common/common_54",
        SkillType.Start => "Common/common_57",
        SkillType.Auto => "Common/common_56",
        SkillType.Action => "Common/common_53",
        SkillType.Break => "Common/common_141",
        SkillType.Counter => "Common/common_58",
        SkillType.Close => "Common/common_55",
        SkillType.Text => "Common/common_60",
        _ => null,
    });

    /// <summary>An element's name in the player's language; empty for <see cref="Element.None"/>.</summary>
    public static string GetElementText(Element element) => Text(element switch
    {
        Element.Light => "Common/common_7",
        Element.Dark => "Common/common_8",
        Element.Fire => "Common/common_9",
        Element.Water => "Common/common_10",
        _ => null,
    });

    /// <summary>The name of a rank's grade, from bronze (1) to diamond (5).</summary>
    public static string GetGradeString(int gradeNo, string fallback) => gradeNo switch
    {
        1 => Localization.Get("Profile/Profile_BRONZE"),
        2 => Localization.Get("Profile/Profile_SILVER"),
        3 => Localization.Get("Profile/Profile_GOLD"),
        4 => Localization.Get("Profile/Profile_PLATINUM"),
        5 => Localization.Get("Profile/Profile_DIAMOND"),
        _ => fallback,
    };

    /// <summary>
    /// Returns the row's Name_JP as it stands, without Localization. An unknown id, or a table not
    /// there yet, is logged and gives an empty text.
    /// </summary>
    public static string GetTribe1Text(int id)
    {
        if (MasterDataManager.CardTribe1Sources.Latest?.GetById(id) is { } tribe)
            return tribe.Name_JP;
        GameLog.ErrorOutput("対応するTribe1がありません");
        return "";
    }

    /// <summary>
    /// Works like GetTribe1Text but looks only in the second table, so the two kinds of id must not
    /// be mixed up.
    /// </summary>
    public static string GetTribe2Text(int id)
    {
        if (MasterDataManager.CardTribe2Sources.Latest?.GetById(id) is { } tribe)
            return tribe.Name_JP;
        GameLog.ErrorOutput("対応するTribe2がありません");
        return "";
    }

    /// <summary>Lets a card speak. One that has nothing to say keeps silent.</summary>
    public static CardVoice CardVoicePlay(int cardId, CardVoiceType voiceType)
    {
        // Without a row an empty CardVoice is made, so the caller gets an object in either case
        // and never null.
        var voice = MasterDataManager.CardVoiceSources.Latest?.GetById(cardId) is { } row ? new CardVoice(CardVoiceData.FromMasterData(row)) : new CardVoice();
        voice.Play(voiceType);
        return voice;
    }

    /// <summary>
    /// Null marks a value without a term; it ends here and is not passed to Localization.
    /// </summary>
    private static string Text(string? term) => term is null ? "" : Localization.Get(term);

    /// <summary>
    /// An empty name counts as missing too, so a row with a blank name still shows the general
    /// word.
    /// </summary>
    private static string NameOr(string? name, string term) => string.IsNullOrEmpty(name) ? Localization.Get(term) : name;

    /// <summary>
    /// Takes idOf because cards keep their id in MasterId and shields in MasterShieldId. The result
    /// is lazy; the callers spread it into a list at once.
    /// </summary>
    private static IEnumerable<T> AllBut<T>(List<UICardData>? except, List<T>? all, Func<T, int> idOf)
    {
        var known = except?.Select(card => card.MasterId).ToHashSet();
        // Without exceptions known is null, and null != true keeps every entry. With 5 as the only
        // exception, entry 5 gives true and is dropped, while 6 gives false and stays.
        return (all ?? []).Where(entry => known?.Contains(idOf(entry)) != true);
    }
}
