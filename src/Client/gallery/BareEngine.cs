using Engine;

namespace Brannock.Gallery;

/// <summary>What the game always has and its screens expect, for places that show them without the game.</summary>
public static class BareEngine
{
    /// <summary>Makes an engine that lies over all screens; whoever destroys it takes all of it away.</summary>
    public static SceneObject Make()
    {
        var engine = new SceneObject("GameEngine");
        engine.AddComponent<GameEngine>();
        foreach (var part in (string[])["UIManager", "TransitionManager", "WebViewManager"])
            Bundle.Find<SceneObject>(part)?.Copy(engine);
        return engine;
    }
}
