/*
 * Starts the game engine against a local server while a bundle, a table or an answer of the server
 * is broken, and checks that the player gets in. A fault is first built into the bundles by
 * BundlesWith or, if it names a request, handed to the server just before the engine starts. Texts
 * and fonts have to be ready and the player registered before GameEngine is initialised. The
 * second test loads the user data twice to show that price lists are replaced.
 */
using Engine;
using Game.Master;
using Xunit;

namespace Client.Tests;

/// <summary>Whatever is broken, a start comes to its end or to a dialog that leads on.</summary>
public sealed class StartTests
{
    /// <summary>
    /// A fault with a slash is a rule for the server; the others shape the bundles. The flag tells
    /// whether the tables can be loaded afterwards, and the number how many dialogs the start shows
    /// before it is done or waits for a retry.
    /// </summary>
    [Theory]
    [InlineData("nothing")]
    [InlineData("a table is missing")]
    [InlineData("a table is broken", false)]
    [InlineData("an id is there twice")]
    [InlineData("no texts")]
    [InlineData("home/prepare unreadable once", true, 1)]
    [InlineData("home/prepare nopayload once", true, 1)]
    [InlineData("home/prepare status=500 once", true, 1)]
    [InlineData("home/prepare cut once", true, 1)]
    public void NoStartHangs(string fault, bool hasTables = true, int dialogs = 0)
    {
        using var game = new StartedGame(BundlesWith(fault));
        var languages = game.Make("LanguageManager").GetComponent<LanguageManager>()!;
        languages.SetLanguageSettings();
        var texts = languages.Initialize();
        game.Stage.Await(() => texts.IsDone, "The texts wait for ever");
        var fonts = game.Make("FontManager").GetComponent<FontManager>()!.Initialize();
        game.Stage.Await(() => fonts.IsDone, "The fonts wait for ever");
        Assert.False(fonts.IsError);
        // Expected in the "no texts" case too, where the text bundle is left out.
        Assert.Equal("はい", Localization.Get("Common/yes"));

        game.Register();
        // Only dialogs that come after this point count, not those of the preparations.
        var earlier = game.Bundles.Dialogs;
        var engine = new SceneObject("GameEngine").AddComponent<GameEngine>();
        engine.UserDataManager = game.Users;
        // Added after registering, so that a fault marked "once" is left for the engine's own
        // start.
        if (fault.Contains('/'))
            Assert.True(game.Server.Faults.TryAdd(fault, out var error), error);
        engine.Initialize();
        // Waiting for either end makes a start that neither finishes nor offers a retry fail here.
        game.Stage.Await(() => GameEngine.IsStartInitialized || game.Bundles.Retry is not null, "The player waits for ever");
        Assert.Equal(dialogs, game.Bundles.Dialogs - earlier);
        if (!GameEngine.IsStartInitialized)
        {
            game.Stage.Jump(1);
            game.Bundles.Retry!();
            game.Stage.Await(() => GameEngine.IsStartInitialized, "A retry leads nowhere");
        }

        Assert.Equal(("Mika", 3), (GameDatabase.Player.Name, GameDatabase.UserCard.GetCardCount(1)));
        // Only the broken table makes loading fail; a missing table or an id that is there twice
        // does not.
        Assert.Equal(hasTables, !game.LoadTables().IsError);
        // The shield stays readable even if the skill table is broken, so one bad table must not
        // take the others with it.
        Assert.Equal(1, MasterDataManager.ShieldSources.Latest!.GetById(1)!.Life);
    }

    [Fact]
    public void PricesThatComeAnewReplaceTheOldOnes()
    {
        const string Prices = """ "recycle_crystal":1,"recycle_point":5,"craft_point":20 """;
        using var game = new StartedGame(
            StartedGame.Table("card", $$"""{"card_id":1,"base_id":1,"rarity":"N",{{Prices}}},{"card_id":2,"base_id":2,"rarity":"R",{{Prices}}}"""),
            StartedGame.Table("shield", $$"""{"shield_id":1,"base_id":1,"life":1,"rarity":"N",{{Prices}}}"""));
        game.Register();
        foreach (var _ in Enumerable.Range(0, 2))
        {
            var request = game.Users.LoadUserData(null);
            game.Stage.Await(() => request.IsDone);
            // Two cards and one shield give 3 prices. If the second load added to the lists
            // instead of replacing them, they would hold more.
            Assert.Equal((3, 3), (GameDatabase.MasterRecycleList.Count, GameDatabase.MasterCraftList.Count));
        }
    }

    private static MadeBundle[] BundlesWith(string fault)
    {
        List<MadeBundle> bundles =
        [
            new("rtx_fonts", ""),
            StartedGame.Table("card", """{"card_id":1,"base_id":1,"is_beginner":true}"""),
            StartedGame.Table("shield", """{"shield_id":1,"base_id":1,"life":1}"""),
        ];
        const string Skill = """{"skill_id":1}""";
        // Cutting the last character takes away the closing brace, so the row is no longer valid
        // JSON. The double case repeats a whole row with skill_id 1.
        if (fault != "a table is missing")
            bundles.Add(StartedGame.Table("skill", fault == "a table is broken" ? Skill[..^1] : fault == "an id is there twice" ? $"{Skill},{Skill}" : Skill));
        if (fault != "no texts")
            bundles.Add(GameTexts.Bundle);
        return [.. bundles];
    }
}
