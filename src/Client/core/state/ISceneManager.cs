namespace Brannock.StateManagement;

/// <summary>Loads the scenes that states need.</summary>
public interface ISceneManager
{
    /// <summary>The name of the active scene.</summary>
    string ActiveScene { get; }

    /// <summary>Loads a scene in place of all that are open.</summary>
    /// <param name="sceneName">The scene's exact name.</param>
    /// <param name="onComplete">Called once the scene is in place.</param>
    /// <param name="onActivationRequired">Called, again and again, while the loaded scene waits to be let in.</param>
    /// <returns>Null when there is no such scene.</returns>
    ISceneLoadRequest? LoadScene(string sceneName, Action<ISceneLoadRequest> onComplete, Action<ISceneLoadRequest> onActivationRequired);
}
