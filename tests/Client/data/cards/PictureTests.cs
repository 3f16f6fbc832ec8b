/*
 * Loads card and shield art from bundles on a local server and checks what the view shows, who is
 * called back and what happens when a picture is lacking. The constructor first publishes a few
 * named pictures, then starts the bundle game against that server, and last copies the
 * CardManagers template. Loading goes on while the stage is stepped, so tests check the state
 * right after a call, then await the callbacks and check again. Load and Make turn short text
 * orders into cards and shields.
 */
using Engine;
using Game.Cards;
using Game.Master;
using Xunit;

namespace Client.Tests;

/// <summary>Cards whose art comes out of bundles.</summary>
public sealed class PictureTests : IDisposable
{
    private readonly NewDevice device = new();
    private readonly LocalServer server = new(TimeProvider.System);
    private readonly SteppedStage stage = new();
    private readonly GameTemplates templates = new();

    public PictureTests()
    {
        // Publishing comes before the start below, which has to find this content on the server.
        // 99999 is the picture shown when a card or shield has none of its own.
        Publisher.Publish(
            server.ContentFolder,
            1,
            new("tex_cards", "") { Pictures = ["10", "20", "99999"] },
            new("tex_shields", "") { Pictures = ["30", "99999"] },
            new("card_accessory", "") { Pictures = ["Attribute_Blue", "Card_Flame2_SR"] });
        new BundleGame(server.Game.ApiAddress).StartWhole(stage);
        templates.Get<SceneObject>("CardManagers").Copy();
    }

    public void Dispose()
    {
        // The stage goes first, so nothing is stepped any more when the server and the device are
        // taken away.
        stage.Dispose();
        server.Dispose();
        device.Dispose();
    }

    /// <summary>
    /// A number is a card, 11=10 is card 11 with the art of 10, and the prefixes shield and over
    /// pick other ways to load. Cards 12 and shield 31 have no picture, so "20 12" must end on
    /// 99999 and not keep 20, while "12 20" must end on 20.
    /// </summary>
    [Theory]
    [InlineData("10", "10")]
    [InlineData("11=10", "10")]
    [InlineData("12", "99999")]
    [InlineData("10 20", "20")]
    [InlineData("12 20", "20")]
    [InlineData("20 12", "99999")]
    [InlineData("12 10 20 10", "10")]
    [InlineData("shield30 10 shield30", "30")]
    [InlineData("10 shield31", "99999")]
    [InlineData("10 over20", "20")]
    public void TheLastCardAskedForShowsAndEveryoneIsCalledBackOnce(string asked, string shown)
    {
        var view = templates.Get<SceneObject>("TestCard").Copy().GetComponent<CardImageUI>()!;
        var orders = asked.Split(' ');
        var calls = new int[orders.Length];
        for (var i = 0; i < orders.Length; i++)
        {
            // A for loop has one variable for all its rounds, so each callback needs its own copy
            // to count in the right place.
            var number = i;
            Load(view, orders[i], () => calls[number]++);
        }

        // Until the art has come, card and frame are fully transparent, so no half-loaded card is
        // seen.
        Assert.Equal((0f, 0f), (view.CardColor.A, view.FrameColor.A));
        stage.Await(() => calls.Sum() == orders.Length);
        // One more step gives a surplus callback the chance to show before the counts are checked.
        stage.Pass(1);
        Assert.All(calls, count => Assert.Equal(1, count));
        Assert.Equal((shown, Color.White, Color.White), (view.CardSprite?.Name, view.CardColor, view.FrameColor));
        Assert.NotNull(view.FrameMaterial);
    }

    [Fact]
    public void ACardIsLoadedForItsOwnPictureOnly()
    {
        var view = templates.Get<SceneObject>("TestCard").Copy().GetComponent<CardImageUI>()!;
        var card = Make("10");
        var calls = 0;
        // No view is attached yet, so there is nothing to load and the callback runs within the
        // call.
        card.LoadSprite(() => calls++);
        Assert.Equal(1, calls);

        card.SetCardImage(view);
        // With a view attached the picture is fetched first: the count stays at 1 until the stage
        // is stepped. The next call finds the picture there and calls back at once, which makes 3.
        card.LoadSprite(() => calls++);
        Assert.Equal(1, calls);
        stage.Await(() => calls == 2);
        card.LoadSprite(() => calls++);
        Assert.Equal(3, calls);

        // Who shows a card may go while it loads.
        view.LoadCard(card, () => calls++);
        view.SceneObject.Destroy();
        stage.Await(() => calls == 4);
        Assert.Null(card.CardImage);
    }

    [Theory]
    [InlineData(CardRarity.N)]
    [InlineData(CardRarity.LR)]
    [InlineData(CardRarity.EX)]
    public void Plain_foil_and_missing_cards_look_different(CardRarity rarity)
    {
        // The query is lazy, so the three views are made and awaited while Distinct and Count run
        // through it.
        var looks = new[] { (CardEffect.Normal, false), (CardEffect.Hologram, false), (CardEffect.Normal, true) }.Select(printing =>
        {
            var view = templates.Get<SceneObject>("TestCard").Copy().GetComponent<CardImageUI>()!;
            var row = new MasterCardData.Data { id = 10, cardType = CardType.Unit, element = Element.Fire, rarity = rarity, cardEffect = printing.Item1 };
            view.LoadCard((ICardAdapter)new Card(new MasterCardData(row)), printing.Item2, null, true);
            stage.Await(() => !view.IsLoading);
            // For rarity EX the frame is the same in all three printings, so there the card
            // material must make the difference.
            return (view.CardMaterial, view.FrameMaterial);
        });
        Assert.Equal(3, looks.Distinct().Count());
    }

    /// <summary>
    /// The number is a set of CardSpriteType bits: 7 asks for all three pictures, 4 for the
    /// attribute alone and 0 for none. Card 9 has no art, yet 99999 counts as complete. No
    /// Card_Flame2_EX is published, so 7 with EX leaves a gap, shown as "-", and reports false.
    /// </summary>
    [Theory]
    [InlineData(7, CardRarity.SR, "99999 Card_Flame2_SR Attribute_Blue", true)]
    [InlineData(7, CardRarity.EX, "99999 - Attribute_Blue", false)]
    [InlineData(4, CardRarity.EX, "Attribute_Blue", true)]
    [InlineData(0, CardRarity.EX, "", true)]
    public void ACardsPicturesAreLoadedTogether(int wanted, CardRarity rarity, string names, bool complete)
    {
        var pictures = new CardSprite(wanted);
        // With nothing wanted, the set counts as loaded before any call.
        Assert.Equal(wanted == 0, pictures.IsLoaded);
        bool? outcome = null;
        pictures.LoadSprite(new Card(new MasterCardData(new MasterCardData.Data { id = 9, element = Element.Water, rarity = rarity })), isComplete => outcome = isComplete);
        stage.Await(() => outcome is not null);
        Assert.Equal(complete, outcome);
        var loaded = Enum.GetValues<CardSpriteType>().Where(type => (wanted & (int)type) != 0).Select(type => pictures.GetSprite(type)?.Name ?? "-");
        Assert.Equal(names, string.Join(' ', loaded));
    }

    private static void Load(CardImageUI view, string order, Action callback)
    {
        if (order.StartsWith("shield", StringComparison.Ordinal))
        {
            var row = new MasterShielData();
            Brannock.Serialization.JsonDataReader.Deserialize($$"""{"shield_id":{{order[6..]}},"rarity":"SR"}""", ref row);
            view.LoadCard(new UICardData(new Shield(row!, null, null)), callback);
        }
        else if (order.StartsWith("over", StringComparison.Ordinal))
        {
            view.LoadCard((ICardAdapter)Make(order[4..]), false, callback, false);
        }
        else
        {
            view.LoadCard(new UICardData(Make(order)), callback);
        }
    }

    /// <param name="order">The card's number, and that of the art that it borrows.</param>
    private static Card Make(string order)
    {
        // "10" gives one number and no borrowed art; "11=10" gives card 11 with 10 as its
        // override.
        var numbers = Array.ConvertAll(order.Split('='), int.Parse);
        return new Card(new MasterCardData(new MasterCardData.Data { id = numbers[0], cardType = CardType.Unit, rarity = CardRarity.N, overrideCardImageId = numbers.Length > 1 ? numbers[1] : null }));
    }
}
