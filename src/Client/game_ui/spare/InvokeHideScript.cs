using Engine;

/// <summary>Hides its object a while after it has appeared for the first time.</summary>
public sealed class InvokeHideScript : Component
{
    private const float Delay = 2.3f;

    protected override void OnStarted() => Timer.After(Delay, () => SceneObject.SetActive(false), this);
}
