using Engine;

/// <summary>Draws a new player's eye to an entry of the menu, until they know what is behind it.</summary>
public abstract class BeginnerAnimation : Component
{
    [Fill]
    private Animator animator;

    [Fill]
    private AnimationAsset normalController;

    [Fill]
    private AnimationAsset beginnerController;

    protected abstract BeginnerFlag Beginner { get; }

    protected override void OnCreated()
    {
        Apply();
        Beginner.AddEventListener(Apply);
    }

    protected override void OnDestroyed() => Beginner.RemoveEventListener(Apply);

    private void Apply() => animator.Asset = Beginner.IsCleared ? normalController : beginnerController;
}
