namespace Engine;

/// <summary>Moves all tweens on, in the order in which they were made, so the newest has the last word.</summary>
internal sealed class TweenRunner
{
    private readonly Stage stage;
    private readonly List<Tween> tweens = [];

    public TweenRunner(Stage stage)
    {
        this.stage = stage;
        stage.Service<TimerRunner>();
        stage.AddStep(FramePhase.Motion, Run);
    }

    public void Add(Tween tween) => tweens.Add(tween);

    public void KillAll(object target, bool complete)
    {
        var count = tweens.Count;
        for (var i = 0; i < count; i++)
        {
            if (tweens[i].IsAlone)
                tweens[i].KillOf(target, complete);
        }
    }

    private void Run()
    {
        // What is made on the way waits for the next frame, else a tween of 0 seconds that starts itself anew would never end.
        var count = tweens.Count;
        for (var i = 0; i < count; i++)
        {
            try
            {
                tweens[i].Advance(stage.Clock);
            }
            catch (Exception error)
            {
                Log.Failure("Tween", error);
                tweens[i].End();
            }
        }

        tweens.RemoveAll(static tween => !tween.IsAlone);
    }
}
