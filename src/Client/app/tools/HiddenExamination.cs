using Engine;

/// <summary>Hides its object while the game is being examined for a store.</summary>
public sealed class HiddenExamination : Component
{
    protected override void OnStarted()
    {
        if (GameDatabase.IsExamination)
            SceneObject.SetActive(false);
    }
}
