using Server.Cards;
using Server.Economy;
using Server.Shop;
using Server.State;

namespace Server.Home;

/// <summary>How long a treasure box takes, and what is in it: crystals, medals and one card or shield.</summary>
/// <param name="Id">Its id among the <see cref="Items"/>.</param>
/// <param name="Crystals">On average, as are the medals.</param>
/// <param name="SoloRate">In percent, of the boxes that are won against the computer.</param>
/// <param name="VersusRate">In percent, of those that are won against players.</param>
internal sealed record BoxKind(int Id, int Minutes, int Crystals, int Medals, Rarity Rarity, int SoloRate, int VersusRate)
{
    public static IReadOnlyList<BoxKind> All { get; } =
    [
        new(Items.VermilionBox, 5, 10, 10, Rarity.N, 98, 50),
        new(Items.IndigoBox, 30, 50, 20, Rarity.HN, 2, 35),
        new(Items.MoonlightBox, 180, 100, 50, Rarity.R, 0, 12),
        new(Items.GoldenBox, 480, 250, 100, Rarity.SR, 0, 3),
    ];

    /// <summary>Tells players what to expect of it.</summary>
    public Phrase Summary
    {
        get
        {
            var name = Items.Find(RewardKind.TreasureBox, Id)!.Name;
            var time = Minutes < 120 ? new Phrase($"{Minutes}分", $"{Minutes} minutes") : new Phrase($"{Minutes / 60}時間", $"{Minutes / 60} hours");
            return new(
                $"{name.Japanese}：{time.Japanese}。クリスタル約{Crystals}個、メダル約{Medals}枚、{Rarity}のカード。",
                $"{name.English}: {time.English}. About {Crystals} crystals, {Medals} medals and an {Rarity} card.");
        }
    }

    public static BoxKind? Find(int id) => All.FirstOrDefault(kind => kind.Id == id);

    public static BoxKind Draw(Random random, bool isVersus)
    {
        var left = random.Next(100);
        return All.First(kind => (left -= isVersus ? kind.VersusRate : kind.SoloRate) < 0);
    }

    public List<Reward> DrawContents(World world)
    {
        var printing = Odds.Surely(world.Tables, null, Rarity).Draw(world.Random);
        return [Reward.Crystals(Around(Crystals)), Reward.Medals(Around(Medals)), new Reward(printing.Kind, 1, printing.Id)];

        int Around(int average) => average + world.Random.Next(-average / 3, average / 3 + 1);
    }
}
