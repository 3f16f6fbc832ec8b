/*
 * Sets up a stepped stage, a local server and published bundles, and offers the steps by which
 * tests bring a player in. The constructor gives the server its tables and publishes the bundles
 * before the bundle game starts, so both sides have the same cards. Afterwards a test calls
 * Register for an account and LoadTables for the master data in the order it needs; both step the
 * stage until they are done.
 */
using Engine;
using Game.Master;

namespace Client.Tests;

/// <summary>A new player's game with its bundles, up to where the player comes in. The server knows the same cards.</summary>
internal sealed class StartedGame : IDisposable
{
    private readonly NewDevice device = new();
    private readonly LocalServer server = new(TimeProvider.System);
    private readonly GameTemplates templates = new();

    public StartedGame(params MadeBundle[] bundles)
    {
        GameTexts.Ship();
        // Only bundles made by Table carry the source "master"; texts and fonts are published but
        // not written as server tables.
        foreach (var table in bundles.Where(bundle => bundle.Source == "master"))
            Files.Write(Path.Combine(server.ContentFolder, "tables", table.Name + ".json"), table.Text);
        Publisher.Publish(server.ContentFolder, 1, bundles);
        Bundles = new BundleGame(server.Game.ApiAddress);
        Bundles.StartWhole(Stage);
        Users = new SceneObject("Users").AddComponent<UserDataManager>();
    }

    /// <summary>
    /// Property initialisers run before the constructor body, which already needs the stage for
    /// starting the bundles.
    /// </summary>
    public SteppedStage Stage { get; } = new();

    public BundleGame Bundles { get; }

    public Server.GameServer Server => server.Game;

    /// <inheritdoc cref="LocalServer.ContentFolder"/>
    public string ContentFolder => server.ContentFolder;

    public UserDataManager Users { get; }

    /// <summary>
    /// The rows are joined by commas without outer brackets, which are added here, so a broken row
    /// makes the whole table unreadable.
    /// </summary>
    public static MadeBundle Table(string name, string rows) => new(name, $$"""{"data":[{{rows}}]}""") { Source = "master", Asset = "_" + name };

    public SceneObject Make(string template) => templates.Make(template);

    public MasterDataInitializeRequest LoadTables()
    {
        var tables = new SceneObject("Tables").AddComponent<MasterDataManager>();
        var request = (MasterDataInitializeRequest)tables.Initialize();
        // Waits for the end and not for success, so callers have to look at IsError of the
        // request.
        Stage.Await(() => tables.IsInitialized, "The tables wait for ever");
        return request;
    }

    public void Register()
    {
        var isDone = false;
        Users.RegisterUser("Mika", "ja", _ => isDone = true);
        Stage.Await(() => isDone, "Registering waits for ever");
        // The cards are given on the server after the game has registered, so the game sees them
        // only when it next loads the user data.
        server.GiveBeginnerCards();
    }

    public void Dispose()
    {
        // The stage ends first, while the server and the device it plays on still exist.
        Stage.Dispose();
        server.Dispose();
        device.Dispose();
    }
}
