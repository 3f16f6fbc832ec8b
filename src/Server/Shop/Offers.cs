using Server.Cards;
using Server.Economy;

namespace Server.Shop;

/// <summary>All that the shop sells.</summary>
internal static class Offers
{
    private const int PackPrice = 500;

    /// <summary>As much as the day's three missions bring, since one of them pays twice.</summary>
    private const int DailyPrice = 200;

    private const int DeckPrice = 2000;
    private const int DeckLimit = 3;

    /// <summary>In percent, for every card of which nothing else is said. EX cards are in no pack: they are crafted.</summary>
    public static IReadOnlyDictionary<Rarity, double> Rates { get; } = new Dictionary<Rarity, double>
    {
        [Rarity.N] = 48,
        [Rarity.HN] = 29,
        [Rarity.R] = 16,
        [Rarity.SR] = 5,
        [Rarity.LR] = 2,
    };

    public static PackOffer Welcome { get; } = new(4, "Welcome", new("ようこそパック", "Welcome Pack"), new PackForm(41, PackFormKind.Pack, 0))
    {
        LastCards = Cards(17, 60, 99, 138),
        Limit = 1,
        WelcomeHours = 7 * 24,
    };

    public static PackOffer Monthly { get; } = new(5, "Moon", new("三日月のボックス", "Crescent Box"), new PackForm(52, PackFormKind.Box, 6000))
    {
        LastRates = new Dictionary<Rarity, double> { [Rarity.R] = 70, [Rarity.SR] = 22, [Rarity.LR] = 8 },
        Limit = 3,
        IsMonthly = true,
    };

    public static IReadOnlyList<PackOffer> Packs { get; } =
    [
        Expansion(1, new("はじまりの九折", "The First Fold"), 81, new(
            "はじめ、世界は一枚の白い紙だった。だれかがそれを半分に折ると、昼と夜ができた。もう一度折ると、火と水ができた。\n\n九回目の折り目から、一羽の鳥がこぼれ落ちた。鳥は燃えていたが、灰にはならなかった。折られたものは、何度でも折りなおせるからだ。\n\n鳥が通ったあとには折り目がのこり、人はそれを道と呼んだ。",
            "In the beginning the world was one white sheet. Somebody folded it in half, and there were day and night. They folded it again, and there were fire and water.\n\nOut of the ninth fold fell a bird. It burned, but it never turned to ash, for what has been folded can always be folded anew.\n\nWherever it flew it left a crease, and people called the creases roads.")),
        Expansion(2, new("四つの風", "Four Winds"), 16, new(
            "紙の四すみには、一頭ずつ竜がすんでいる。竜が寝がえりをうつと、すみがめくれて風がおこる。\n\nある朝、四頭がいちどに目をさました。風は野のまんなかでぶつかり、家も森も空へ舞いあがった。\n\n風車守だけはあわてなかった。「飛ばされたくなければ、風のかたちに自分を折ればいい」",
            "At each corner of the sheet there sleeps a dragon. When one turns over, its corner lifts, and that is the wind.\n\nOne morning all four woke at once. The winds met in the middle of the fields, and houses and woods went whirling into the sky.\n\nOnly the keeper of the windmill stayed calm. \"If you don't want to be blown away,\" she said, \"fold yourself into the shape of the wind.\"")),
        Expansion(3, new("紙の城", "The Paper Keep"), 128, new(
            "北のはてに、千枚の紙をかさねた城がある。一枚ごとに、守られなかった約束がひとつ書かれている。\n\n城は雨にも火にも負けないが、約束がひとつ果たされるたびに、一枚ぶんだけ低くなる。\n\n氷の竜は、いちばん下の一枚を抱いて待っている。そこに何が書かれているかは、竜も知らない。",
            "Far in the north stands a keep of a thousand sheets. On each is written a promise that was not kept.\n\nNeither rain nor fire can harm it, but whenever one of the promises comes true, it grows lower by one sheet.\n\nThe dragon of the ice lies curled around the lowest of them, and waits. Not even the dragon knows what it says.")),
        Monthly,
        Welcome,
    ];

    public static IReadOnlyList<SetOffer> Decks { get; } =
    [
        new(101, "Light", new("夜明けの行進", "March of Dawn"),
            new("光の獣たちでフィールドをかため、不死鳥とともに押しきるデッキ。", "The beasts of Light hold the field until the phoenix leads the last charge."), DeckPrice, DeckLimit,
            Cards(1, 1, 2, 2, 3, 3, 5, 5, 6, 6, 7, 7, 8, 8, 9, 9, 10, 10, 20, 20, 17, 31, 32, 37, 38), Shields(22, 9, 24, 31, 26)),
        new(102, "Dark", new("宵闇の宮廷", "Court of Dusk"),
            new("魔女と亡霊が相手をまどわせ、女王がとどめをさすデッキ。", "Witches and ghosts lead the enemy astray, and their queen has the last word."), DeckPrice, DeckLimit,
            Cards(41, 41, 47, 47, 49, 49, 53, 53, 54, 54, 57, 57, 59, 59, 62, 62, 64, 64, 67, 67, 60, 72, 75, 76, 79), Shields(13, 12, 27, 10, 31)),
        new(103, "Fire", new("紅蓮の一太刀", "Crimson Blade"),
            new("すばやい炎の獣で先手をとり、浪人の一撃で決めるデッキ。", "Swift beasts of Fire act first, and the ronin ends it with one cut."), DeckPrice, DeckLimit,
            Cards(84, 84, 86, 86, 87, 87, 91, 91, 96, 96, 98, 98, 101, 101, 102, 102, 105, 105, 107, 107, 99, 112, 116, 117, 119), Shields(4, 14, 32, 13, 31)),
        new(104, "Water", new("珊瑚の港", "Coral Harbour"),
            new("騎士と灯台で守りをかため、満ち潮のように攻めかえすデッキ。", "Knights and a lighthouse weather the storm, then the tide turns."), DeckPrice, DeckLimit,
            Cards(122, 122, 124, 124, 125, 125, 126, 126, 135, 135, 137, 137, 139, 139, 145, 145, 146, 146, 148, 148, 138, 152, 156, 157, 158), Shields(22, 11, 16, 31, 26)),
    ];

    public static IReadOnlyList<SetOffer> FixedPacks { get; } =
    [
        new(201, "Dragons", new("四頭の竜", "Four Dragons"),
            new("光、闇、炎、水の竜が1枚ずつ入っています。", "One dragon each of Light, Dark, Fire and Water."), 600, 1, Cards(16, 55, 82, 128), []) { IsForPaidCrystals = true },
        new(202, "Shields", new("盾の壁", "Shield Wall"),
            new("どのデッキにも合う5枚のシールドが入っています。", "Five shields that suit any deck."), 1000, 3, [], Shields(4, 11, 21, 31, 5)),
    ];

    /// <summary>A ticket is a cheaper pack, and so for the scarce paid crystals alone.</summary>
    public static IReadOnlyList<ItemOffer> Pieces { get; } =
    [
        new(1, "UI_Shop_Icon_Key", Reward.Keys(1), 50),
        new(2, "Item_Ticket", Reward.Tickets(Items.PackTicket, 1), 300) { IsForPaidCrystals = true },
    ];

    /// <summary>The beginning of the month in which a time lies.</summary>
    public static DateTime MonthOf(DateTime time) => new(time.Year, time.Month, 1);

    private static PackOffer Expansion(int id, Phrase name, int storyCard, Phrase story) => new(
        id,
        $"Expansion{id}",
        name,
        new PackForm(id * 10 + 1, PackFormKind.Pack, PackPrice),
        new PackForm(id * 10 + 2, PackFormKind.Box, PackPrice * 10) { Guarantee = Rarity.SR },
        new PackForm(id * 10 + 3, PackFormKind.Daily, DailyPrice))
    {
        Expansion = id,
        TicketForm = new PackForm(id * 10 + 4, PackFormKind.Pack, 1),
        Story = story,
        StoryCard = Cards(storyCard)[0],
    };

    /// <summary>The plain printings of the cards with these numbers.</summary>
    private static int[] Cards(params int[] numbers) => Array.ConvertAll(numbers, number => 100_000_010 + number * 1000);

    /// <inheritdoc cref="Cards"/>
    private static int[] Shields(params int[] numbers) => Array.ConvertAll(numbers, number => 200_000_010 + number * 1000);
}
