/*
 * Tests how the GameSceneManager loads, parks and unloads scenes that come from a bundle in
 * memory. Open loads a scene and makes sure that it arrived. The tests then switch scenes and look
 * up named objects on the stage to see which scene is in use.
 */
using Brannock.SceneManagement;
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class SceneTests : IDisposable
{
    private readonly GameScreen game = new();
    private readonly Bundle bundle = Bundle.FromMemory("scenes", GameTemplates.ToBundle("TownScene", "CaveScene"));
    private readonly GameSceneManager manager = new SceneObject("Keeper").AddComponent<GameSceneManager>();

    public SceneTests()
    {
        // The manager lives on an object of its own, which has to be kept when a scene loaded with
        // Single replaces what was there.
        Stage.Current.Scenes.Keep(manager.SceneObject);
    }

    public void Dispose()
    {
        game.Dispose();
        bundle.Unload(true);
    }

    [Fact]
    public void AParkedSceneComesBackAsItWas()
    {
        Open("TownScene", LoadSceneMode.Single);
        Open("CaveScene", LoadSceneMode.Additive);
        // A scene that is added does not become the active one by itself.
        Assert.Equal("TownScene", manager.ActiveScene);
        var changes = new List<string>();
        // Each entry also notes whether Town is on at that moment. It is already off when Cave
        // takes over and already on again when TownScene returns.
        manager.OnActiveSceneChanged += (from, to) => changes.Add($"{from.Name} {to.Name} {IsActive("Town")}");

        // Town is the name of an object and not of a scene, so the call is refused and raises no
        // event.
        Assert.False(manager.SetActiveScene("Town", true));
        Assert.True(manager.SetActiveScene("CaveScene", true));
        Assert.Equal((false, true), (IsActive("Town"), IsActive("Cave")));
        // Asking twice gives the same request. Once it is carried out, the parked TownScene
        // becomes active again.
        Assert.Same(manager.UnloadScene("CaveScene"), manager.UnloadScene("CaveScene"));
        game.Run();
        Assert.Equal(["TownScene CaveScene False", "CaveScene TownScene True"], changes);
        // Closed is still off: the return of its scene does not switch on what should stay off.
        Assert.Equal((true, false, null), (IsActive("Town"), IsActive("Closed"), Stage.Current.Find("Cave")));
    }

    [Fact]
    public void AHeldSceneWaitsToBeLetIn()
    {
        Open("TownScene", LoadSceneMode.Single);
        var calls = 0;
        // The false holds the loaded scene back until TriggerSceneChange, while the callback is
        // called repeatedly. A ChangeScene for the same scene joins this request and does not
        // start another.
        var request = manager.LoadScene("CaveScene", false, LoadSceneMode.Single, null, _ => calls++)!;
        Assert.Same(request, manager.ChangeScene("CaveScene", LoadSceneMode.Single));
        game.Run(0.2);
        Assert.True(calls > 1);
        Assert.Equal((true, true, "TownScene"), (request.WaitingForActivation, manager.IsSceneLoading("CaveScene"), manager.ActiveScene));
        request.TriggerSceneChange();
        game.Run();
        // Being loaded with Single, the cave removes the town as soon as it is let in.
        Assert.Equal((true, false, "CaveScene", null), (request.IsDone, manager.IsSceneLoading("CaveScene"), manager.ActiveScene, Stage.Current.Find("Town")));
    }

    private static bool IsActive(string name) => Stage.Current.Find(name)!.IsActive;

    /// <summary>
    /// Fails here when the scene does not arrive within 0.1 seconds, so that a later check does not
    /// fail for an unclear reason.
    /// </summary>
    private void Open(string name, LoadSceneMode mode)
    {
        var isOpen = false;
        manager.ChangeScene(name, mode, _ => isOpen = true);
        game.Run(0.1);
        Assert.True(isOpen);
    }
}
