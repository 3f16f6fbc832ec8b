/*
 * Checks the names, pictures and sums of rewards, and the cell that shows one, against the content
 * that RewardGame publishes. The fixture is shared by the tests of the class, so its stage and
 * tables stay as they are from test to test. Pictures load over several frames; a test therefore
 * starts a load, lets the stage run until the answer comes, and then looks.
 */
using Engine;
using Game.Cards;
using Game.Items;
using Xunit;

namespace Client.Tests;

/// <summary>Rewards whose names and pictures come out of bundles.</summary>
public sealed class RewardTests(RewardGame game) : IClassFixture<RewardGame>
{
    private readonly SteppedStage stage = game.Stage;

    [Theory]
    [InlineData(RewardType.Crystal, null, "結晶", "300 結晶")]
    [InlineData(RewardType.Exp, null, "", "経験値 300")]
    [InlineData(RewardType.Medal, null, null, "メダル ×300")]
    [InlineData(RewardType.None, null, null, "何か ×300")]
    [InlineData(RewardType.Card, 10, "old name", "獅子 ×300")]
    [InlineData(RewardType.Card, 11, "old name", "old name ×300")]
    [InlineData(RewardType.Card, null, null, "カード ×300")]
    [InlineData(RewardType.Shield, 30, null, "盾 ×300")]
    public void ARewardAlwaysHasAName(RewardType type, int? masterId, string? name, string text) =>
        Assert.Equal(text, new Item(type, masterId, name, 300, null).ItemName());

    /// <summary>The small picture, in detail if wished, and the large one.</summary>
    [Theory]
    [InlineData(RewardType.FreeCrystal, null, null, true, "005", null)]
    [InlineData(RewardType.Key, null, null, true, "001", null)]
    [InlineData(RewardType.Plate, 7, null, true, "7", null)]
    [InlineData(RewardType.Plate, 8, null, true, "10000501", null)]
    [InlineData(RewardType.PackTicket, 101, null, true, "100", null)]
    [InlineData(RewardType.TreasureBox, 12, null, false, "12", null)]
    [InlineData(RewardType.TreasureBox, 1, "12", true, "12_Chest1", null)]
    [InlineData(RewardType.TreasureBox, 13, null, true, "1009101", null)]
    [InlineData(RewardType.Card, 10, null, true, "001", "10")]
    [InlineData(RewardType.Card, 10, null, false, "001", null)]
    [InlineData(RewardType.Card, 0, null, true, "001", null)]
    [InlineData(RewardType.Shield, 30, null, true, "002", "99999")]
    [InlineData(RewardType.Shield, 31, null, true, "002", null)]
    public void ARewardShowsAsItselfOrAsItsKind(RewardType type, int? masterId, string? resourceId, bool isDetail, string small, string? large)
    {
        var item = new Item(type, masterId, null, 1, resourceId);
        var calls = 0;
        item.LoadItemSprite(isDetail, () => calls++);
        stage.Await(() => calls == 1);
        Assert.Equal((small, large), (item.Sprite?.Name, item.CardSprite?.Name));
        item.LoadSprite(() => calls++);
        // No waiting here: with the picture already loaded, the callback has to run within the
        // call.
        Assert.Equal(2, calls);
    }

    [Fact]
    public void RewardsOfAKindAddUpInTheOrderOfTheirFirst()
    {
        List<Item> items = [new(RewardType.Medal, "gold", 5), new(RewardType.Card, "x", 1), new(RewardType.Medal, "gold", 3), new(RewardType.Medal, "tin", 1)];
        // Medals add up whatever their names, 5 + 3 + 1 = 9. By name, gold gives 5 + 3 = 8 and tin
        // stays apart. Each group stands where its first item stood.
        Assert.Equal("メダル ×9, カード ×1", Read(Item.GroupByType(items)));
        Assert.Equal("gold ×8, x ×1, tin ×1", Read(Item.GroupByName(items)));

        static string Read(List<Item> items) => string.Join(", ", items.Select(item => item.ToText()));
    }

    [Fact]
    public void ACellShowsTheLastRewardThatItGot()
    {
        var cell = game.Templates.Make("TestReward").GetComponent<RewardItem>()!;
        cell.SetItemData(new ItemData { Type = RewardType.Card, MasterId = 10, Num = 1 }, true);
        cell.SetItemData(new ItemData { Type = RewardType.Plate, MasterId = 7, Num = 1 }, true);
        // Three calls in a row while pictures are still loading. The plate has to win: null
        // changes nothing, and the card's picture must not replace it when it comes late.
        cell.SetItemData(null, true);
        stage.Await(() => cell.SceneObject.Find("plateImage")!.ActiveSelf);
        // Leaves time for a late answer before looking again.
        stage.Pass(1);
        Assert.Equal("plateImage", Shown(cell));
        Assert.Equal("7", cell.SceneObject.Find("plateImage")!.GetComponent<Picture>()!.Sprite!.Name);

        cell.SetItemData(new ItemData { Type = RewardType.Shield, MasterId = 30, Num = 1 }, true);
        // The old picture goes at once, before the new one has come.
        Assert.DoesNotContain("plateImage", Shown(cell));
        stage.Await(() => Shown(cell) == "shieldImageUI");
        cell.SetItemData(new ItemData { Type = RewardType.Shield, MasterId = 30, Num = 1 }, false);
        stage.Await(() => Shown(cell) == "squareImage");

        cell.SetItemData(new ItemData { Type = RewardType.Medal, Num = 1 }, false);
        // Destroyed in the middle of a load, whose answer must then pass without an exception.
        cell.SceneObject.Destroy();
        using var log = new LogLines();
        stage.Pass(1);
        Assert.DoesNotContain("Exception", log.Take());
    }

    [Fact]
    public void TheLoadersAnswerAlsoWhereThereIsNoPicture()
    {
        var answers = new List<string?>();
        GameUtility.LoadStorySprite(1, sprite => answers.Add(sprite?.Name));
        GameUtility.LoadExpansionSprite(1, sprite => answers.Add(sprite?.Name));
        GameUtility.LoadFrameSprite(Element.Fire, sprite => answers.Add(sprite?.Name));
        stage.Await(() => answers.Count == 3);
        // No bundle was published for these, and each loader must still call back, with null, or
        // its caller would wait for ever.
        Assert.Equal([null, null, null], answers);

        string?[]? chest = null;
        GameUtility.LoadTreasureEffectSprites("12", sprites => chest = Array.ConvertAll(sprites, sprite => sprite?.Name));
        stage.Await(() => chest is not null);
        // The order is fixed, chest, lid, then the opened chest, because the pictures are told
        // apart by their place in the array.
        Assert.Equal(["12_Chest1", "12_Lid1", "12_Openafterchest1"], chest!);
    }

    /// <summary>
    /// Names every active picture object, so comparing with a single name also proves that the
    /// others are hidden.
    /// </summary>
    private static string Shown(RewardItem cell) =>
        string.Join(' ', new[] { "squareImage", "plateImage", "cardImageUI", "shieldImageUI" }.Where(name => cell.SceneObject.Find(name)!.ActiveSelf));
}
