/*
 * Adds one step to the stage's animation phase, which advances the animators that have registered
 * on being enabled and not yet left on being disabled.
 */
namespace Engine;

/// <summary>Moves all running animators on.</summary>
internal sealed class AnimatorRunner
{
    private readonly SafeList<Animator> animators = [];

    public AnimatorRunner(Stage stage)
    {
        stage.AddStep(FramePhase.Animation, Run);
    }

    public void Add(Animator animator) => animators.Add(animator);

    public void Remove(Animator animator) => animators.Remove(animator);

    private void Run()
    {
        foreach (var animator in animators)
        {
            // Tested just before each turn, since a call made by an earlier animator may have
            // disabled or destroyed this one.
            if (animator.IsRunning && !animator.IsDestroyed)
                animator.Advance();
        }
    }
}
