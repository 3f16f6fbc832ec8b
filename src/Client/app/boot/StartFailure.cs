using Engine;

/// <summary>Tells the player that the game cannot begin, and lets them try again. Only a damaged copy of the program comes to this.</summary>
public sealed class StartFailure : Component
{
    private void OnRetry()
    {
        SceneObject.SetActive(false);
        GameEngineRestarter.Restart(EngineRestartType.ErrorRestart);
    }
}
