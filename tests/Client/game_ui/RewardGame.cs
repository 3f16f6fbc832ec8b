/*
 * Sets up, once for a whole test class, a game whose rewards come from a local server. The content
 * has to be published before the game starts, and the master tables have to be loaded before the
 * card managers are made. The texts come last, under a language of their own.
 */
using Engine;
using Game.Master;
using Xunit;

namespace Client.Tests;

/// <summary>A game that knows a few cards and has the pictures of some rewards.</summary>
public sealed class RewardGame : IDisposable
{
    private readonly NewDevice device = new();
    private readonly LocalServer server = new(TimeProvider.System);

    public RewardGame()
    {
        // Few pictures on purpose: "100", "10000501", "1009101" and "99999" are what the game
        // falls back on when a reward has none of its own.
        Publisher.Publish(
            server.ContentFolder,
            1,
            new("card", """{"data":[{"card_id":10,"card_name":"獅子","card_type":"Unit"}]}""") { Source = "master", Asset = "_card" },
            new("shield", """{"data":[{"shield_id":30,"shield_name":"盾","life":2}]}""") { Source = "master", Asset = "_shield" },
            new("tex_itemicons", "") { Pictures = ["001", "002", "005", "100"] },
            new("tex_avatars", "") { Pictures = ["10000501", "7"] },
            new("tex_packtickets", "") { Pictures = ["100"] },
            new("tex_treasureicon", "") { Pictures = ["12", "1009101"] },
            new("tex_treasureeffect", "") { Pictures = ["12_Chest1", "12_Lid1", "12_Openafterchest1"] },
            new("tex_cards", "") { Pictures = ["10"] },
            new("tex_shields", "") { Pictures = ["99999"] });
        new BundleGame(server.Game.ApiAddress).StartWhole(Stage);
        var tables = new SceneObject("Tables").AddComponent<MasterDataManager>();
        tables.Initialize();
        // The tables arrive over several frames, so the stage has to run until they are there.
        Stage.Await(() => tables.IsInitialized);
        Templates.Make("CardManagers");
        var texts = new TextSource("test");
        // Import returns null when it has nothing to complain about.
        Assert.Null(texts.Import("Common", "key,ja\ncommon_24,カード\ncommon_75,シールド\ncommon_125,何か\ncommon_134,経験値\ncommon_146,×\ncommon_192,メダル", true));
        Localization.AddSource(texts);
    }

    internal SteppedStage Stage { get; } = new();

    internal GameTemplates Templates { get; } = new();

    public void Dispose()
    {
        // Taken down in the reverse of the order in which they were made: the game before its
        // server, the device last.
        Stage.Dispose();
        server.Dispose();
        device.Dispose();
    }
}
