/*
 * Tests the loading screen between two states of the game: what it shows, whom it tells and what
 * it waits for. The constructor makes the TestEvent template and hands its TransitionManager to
 * the engine. Start adds callbacks that write "entered" and "left" into heard, so the tests can
 * compare the order of events.
 */
using Brannock.Transitions;
using Brannock.Utility;
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class TransitionTests : IDisposable
{
    private readonly GameScreen game = new();
    private readonly List<string> heard = [];
    private readonly SceneObject root;

    public TransitionTests()
    {
        var engine = new SceneObject("GameEngine").AddComponent<GameEngine>();
        root = game.Make("TestEvent");
        // The manager has to be set before Initialize, so that the engine starts with the one from
        // the template.
        engine.TransitionManager = Manager;
        engine.Initialize();
        game.Run(0.1);
    }

    private TransitionManager Manager => root.GetComponentBelow<TransitionManager>()!;

    private string? Character => Stage.Current.Find("characterName")?.GetComponent<Label>()!.Text;

    public void Dispose() => game.Dispose();

    [Fact]
    public void AnEventHasItsOwnPagesAndThings()
    {
        // Of the four things named here just Sun and Always are switched on. Other active children
        // are left out of the comparison.
        Assert.Equal("Sun Always", string.Join(' ', root.Children.Where(thing => thing.IsActive && thing.Name is "Sun" or "Snow" or "Fire" or "Always").Select(thing => thing.Name)));
        Start(new TransitionSettings().WaitForTrigger());
        game.Run(0.5);
        Assert.Equal("Mermaid", Character);
    }

    [Fact]
    public void EverybodyHearsInOrderAndTheNextMayBeginAtOnce()
    {
        Manager.RegisterOnTransitionComplete(_ => heard.Add("always"));
        // Callbacks for one time are called before the lasting ones, although this one was
        // registered later. It starts the next transition from within, and the lasting callback
        // and "left" of the first still follow.
        Manager.RegisterOnTransitionCompleteOnce(_ =>
        {
            heard.Add("once");
            Start(new TransitionSettings());
        });
        var first = Start(new TransitionSettings().WaitForTrigger());
        // The trigger comes before any time has passed and must not be lost, nor may it skip the
        // entering.
        first.Trigger();
        game.Run(0.7);
        Assert.Equal("entered, once, always, left", string.Join(", ", heard));
        game.Run(1);
        Assert.Equal("entered, once, always, left, entered, always, left", string.Join(", ", heard));
        Assert.Null(Manager.CurrentTransition);
    }

    [Fact]
    public void ItWaitsForAllThatIsNamedLater()
    {
        var jobs = new[] { new Job(), new Job() };
        var progress = new LoadingProgress();
        progress.SetDownloads(jobs);
        // WaitForLoading with null waits for something that is not named yet, so the transition is
        // still there after a second.
        var transition = Start(new TransitionSettings().WaitForLoading(null).DisplayProgress(progress));
        game.Run(1);
        Assert.NotNull(Manager.CurrentTransition);
        foreach (var job in jobs)
            transition.SetLoadableObject(job);
        jobs[0].IsDone = true;
        // The step is 1/64, so 32 rounds reach exactly 0.5. The finished job counts as whole
        // although its own Progress is still 0, which makes (1 + 0.5) / 2 = 0.75 in total. The
        // slider trails a little behind that.
        for (; jobs[1].Progress < 0.5f; jobs[1].Progress += 0.015625f)
            game.Run();
        Assert.InRange(Stage.Current.Find("progressSlider")!.GetComponent<Slider>()!.Value, 0.7f, 0.75f);
        game.Run(1);
        Assert.Equal((0.75f, 1, "Downloading: 75%"), (progress.TotalProgress, progress.DownloadedCount, Stage.Current.Find("progress")!.GetComponent<Label>()!.Text));
        jobs[1].IsDone = true;
        game.Run(1);
        Assert.Null(Manager.CurrentTransition);
    }

    private Transition Start(TransitionSettings settings) =>
        Manager.CreateLoadingScreenTransition(settings.OnEnterComplete(() => heard.Add("entered")).OnExitComplete(() => heard.Add("left")))!;

    /// <summary>
    /// A download whose state the test sets by hand.
    /// </summary>
    private sealed class Job : ILoadableProgress
    {
        public bool IsDone { get; set; }

        public float Progress { get; set; }
    }
}
