namespace Brannock.SceneManagement;

public enum LoadSceneMode
{
    /// <summary>In place of all that are open.</summary>
    Single = 0,

    /// <summary>Beside them.</summary>
    Additive = 1,
}
