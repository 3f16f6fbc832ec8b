/*
 * Runs a whole game against a local server to show that screens are loaded from a bundle and that
 * the bundle is released with its manager. Bundles are published into the server's folder, the
 * resource manager is initialized, and then a canvas opens its first screen. Loading goes on over
 * several steps, so the test waits with stage.Await between these stages.
 */
using Brannock.Resource;
using Brannock.ScreenManagement;
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class BundleScreenTests : IDisposable
{
    private readonly NewDevice device = new();
    private readonly LocalServer server = new(TimeProvider.System);
    private readonly SteppedStage stage = new();

    public void Dispose()
    {
        // Resources are shut down while stage, server and device still exist. The instance is null
        // when a test ends before the game was started.
        GameResourceManager.Instance?.Shutdown();
        stage.Dispose();
        server.Dispose();
        device.Dispose();
    }

    [Fact]
    public void ScreensComeFromTheirBundlesAndGiveThemBack()
    {
        Publisher.Publish(
            server.ContentFolder,
            1,
            new("screens", "") { File = GameTemplates.ToBundle("FirstScreen") },
            new("res_resourcedatabase", "") { File = GameTemplates.ToBundle("ResourceDatabase") });
        var game = new BundleGame(server.Game.ApiAddress);
        game.StartWhole(stage);
        var resources = GameResourceManager.Instance!;
        var task = resources.StartTask(resources.Initialize());
        stage.Await(() => task.IsDone);

        new SceneObject("GameEngine").AddComponent<GameEngine>();
        var manager = new GameTemplates().Make("BundleCanvas").GetComponent<ScreenManager>()!;
        stage.Await(() => manager.IsLoadingDone);
        Assert.Equal(("FirstScreen", true), (manager.ActiveScreen!.Name, game.Service.IsBundleLoaded("screens")));
        // HasScreen is true for SecondScreen although the published bundle was built from
        // FirstScreen alone. Only the change itself finds that out and is refused.
        Assert.Equal((true, true, false), (manager.HasScreen("FirstScreen"), manager.HasScreen("SecondScreen"), manager.ChangeScreen("SecondScreen", ScreenOption.None)));
        manager.SceneObject.Destroy();
        stage.Await(() => !game.Service.IsBundleLoaded("screens"));
    }
}
