using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// Runs the scene objects, frame by frame, all on one thread. The engine's other parts add their steps to the phases of the frame.
/// Each thread has its own stage, so tests can run side by side.
/// </summary>
public sealed class Stage
{
    [ThreadStatic]
    private static Stage? current;

    private readonly List<Action>[] steps = [.. Enum.GetValues<FramePhase>().Select(_ => new List<Action>())];
    private readonly List<Component> updating = [];
    private readonly List<Component> lateUpdating = [];
    private readonly List<Component> starting = [];
    private readonly List<(SceneObject Object, double Time)> destroyLater = [];
    private readonly Dictionary<Type, object> services = [];
    private readonly List<Component> hearingApplication = [];
    private long nextOrder;
    private bool anyGone;

    static Stage() => StageFrames.Install();

    public Stage(TimeProvider? time = null)
    {
        current = this;
        Clock = new Clock(time ?? TimeProvider.System);
        Routines = new RoutineRunner(this);
        Scenes = new SceneList(this);
    }

    /// <summary>The stage of this thread. Work beside the frame has none: it takes along what it needs, and <see cref="Background"/> brings its result back.</summary>
    public static Stage Current => current ?? throw new InvalidOperationException("There is no stage on this thread.");

    /// <summary>Whether this thread has a stage, for the few that any thread may call.</summary>
    public static bool IsHere => current is not null;

    public Clock Clock { get; }

    public SceneList Scenes { get; }

    public Scene ActiveScene => Scenes.Active;

    /// <summary>Whether the game has asked to end; see <see cref="Quit"/>.</summary>
    public bool IsQuitting { get; private set; }

    internal RoutineRunner Routines { get; }

    internal List<Component> Unstarted { get; } = [];

    internal List<SceneObject> Removed { get; } = [];

    internal List<Component> RemovedComponents { get; } = [];

    /// <summary>Hears what <see cref="MarkLayout"/> is told.</summary>
    internal Action<SceneObject>? LayoutChanged { get; set; }

    /// <summary>Adds a step to a phase of every frame; steps of a phase run in the order of adding.</summary>
    public void AddStep(FramePhase phase, Action step) => steps[(int)phase].Add(step);

    /// <summary>A part of the engine that the stage holds one of, made on first use. Its constructor may take the stage.</summary>
    public T Service<T>()
        where T : class
    {
        if (services.TryGetValue(typeof(T), out var service))
            return (T)service;
        var takesStage = typeof(T).GetConstructor([typeof(Stage)]) is not null;
        var made = takesStage ? (T)Activator.CreateInstance(typeof(T), this)! : Activator.CreateInstance<T>();
        services[typeof(T)] = made;
        return made;
    }

    /// <summary>The first object of a name in all scenes, active or not.</summary>
    public SceneObject? Find(string name)
    {
        foreach (var root in Scenes.AllRoots())
        {
            if (root.Find(name) is { } match)
                return match;
        }

        return null;
    }

    /// <summary>The first active object that carries a tag.</summary>
    public SceneObject? FindByTag(string tag)
    {
        foreach (var root in Scenes.AllRoots())
        {
            if (FindByTag(root, tag) is { } match)
                return match;
        }

        return null;
    }

    /// <summary>The first component of a type in all scenes.</summary>
    public T? FindComponent<T>(bool includeInactive = false)
        where T : class
    {
        foreach (var root in Scenes.AllRoots())
        {
            if ((includeInactive || root.IsActive) && root.GetComponentBelow<T>(includeInactive) is { } match)
                return match;
        }

        return null;
    }

    /// <summary>Runs one frame.</summary>
    /// <param name="draws">Whether the frame is also shown; a run at several times the speed shows only some.</param>
    public void Frame(bool draws = true)
    {
        current = this;
        Clock.Stamp();
        DestroyDue();
        Run(FramePhase.Input);
        Run(FramePhase.Arrivals);
        StartNew();
        UpdateAll();
        Routines.Run(RoutineMoment.Frame);
        Run(FramePhase.Motion);
        StartNew();
        Run(FramePhase.Animation);
        Run(FramePhase.Layout);
        Run(FramePhase.Late);
        LateUpdateAll();
        Run(FramePhase.Layout);
        if (Routines.Run(RoutineMoment.EndOfFrame))
            Run(FramePhase.Layout);
        RemoveDestroyed();
        ForgetGone();
        if (draws)
            Run(FramePhase.Drawing);
    }

    /// <summary>Asks whoever runs the frames to end the program after the present one.</summary>
    public void Quit() => IsQuitting = true;

    public void RaiseFocus(bool hasFocus) => RaiseToAll(component => component.OnApplicationFocus(hasFocus));

    public void RaisePause(bool isPaused) => RaiseToAll(component => component.OnApplicationPause(isPaused));

    public void RaiseQuit() => RaiseToAll(component => component.OnApplicationQuit());

    /// <summary>Finishes what waits for a layout at once, so that sizes are final when the call returns.</summary>
    public void LayoutNow() => Run(FramePhase.Layout);

    /// <summary>Says that an object's size, children or graphics have changed: sizes and places are reckoned anew only there.</summary>
    public void MarkLayout(SceneObject? changed)
    {
        if (changed is not null && !changed.IsTemplate)
            LayoutChanged?.Invoke(changed);
    }

    internal void DestroyLater(SceneObject sceneObject, double delay) => destroyLater.Add((sceneObject, Clock.Time + delay));

    internal long Register(Component component)
    {
        var type = component.Class;
        if (type.HasUpdate)
            updating.Add(component);
        if (type.HasLateUpdate)
            lateUpdating.Add(component);
        if (type.HasApplicationHook)
            hearingApplication.Add(component);
        return nextOrder++;
    }

    /// <summary>Ends what was destroyed in this frame. Hooks may destroy more, which then ends in the same pass.</summary>
    internal void RemoveDestroyed()
    {
        for (var i = 0; i < RemovedComponents.Count; i++)
            End(RemovedComponents[i]);
        RemovedComponents.Clear();
        for (var i = 0; i < Removed.Count; i++)
            EndTree(Removed[i]);
        Removed.Clear();
        if (RemovedComponents.Count > 0)
            RemoveDestroyed();
    }

    /// <summary>Only between the steps of a frame: a list that is being walked keeps its places.</summary>
    private void ForgetGone()
    {
        if (!anyGone)
            return;
        anyGone = false;
        updating.RemoveAll(static component => component.IsDestroyed);
        lateUpdating.RemoveAll(static component => component.IsDestroyed);
        hearingApplication.RemoveAll(static component => component.IsDestroyed);
    }

    private static SceneObject? FindByTag(SceneObject at, string tag)
    {
        if (!at.IsActive)
            return null;
        if (at.Tag == tag)
            return at;
        foreach (var child in at.ChildSpan)
        {
            if (FindByTag(child, tag) is { } match)
                return match;
        }

        return null;
    }

    [SuppressMessage("Design", "CA1031", Justification = "One failing step must not stop the frame.")]
    private void Run(FramePhase phase)
    {
        var list = steps[(int)phase];
        for (var i = 0; i < list.Count; i++)
        {
            try
            {
                list[i]();
            }
            catch (Exception error)
            {
                Log.Failure(phase.ToString(), error);
            }
        }
    }

    private void StartNew()
    {
        if (Unstarted.Count == 0)
            return;
        starting.AddRange(Unstarted);
        Unstarted.Clear();
        starting.Sort(static (a, b) => a.Order.CompareTo(b.Order));
        foreach (var component in starting)
            component.Start();
        starting.Clear();
    }

    private void UpdateAll()
    {
        for (var i = 0; i < updating.Count; i++)
        {
            if (updating[i] is { IsRunning: true, HasStarted: true, IsDestroyed: false } component)
                component.Update();
        }
    }

    private void LateUpdateAll()
    {
        for (var i = 0; i < lateUpdating.Count; i++)
        {
            if (lateUpdating[i] is { IsRunning: true, HasStarted: true, IsDestroyed: false } component)
                component.LateUpdate();
        }
    }

    private void DestroyDue()
    {
        for (var i = 0; i < destroyLater.Count; i++)
        {
            if (destroyLater[i].Time > Clock.Time + Clock.Tolerance)
                continue;
            destroyLater[i].Object.Destroy();
            destroyLater.RemoveAt(i--);
        }
    }

    private void EndTree(SceneObject removed)
    {
        foreach (var component in removed.ComponentSpan)
            End(component);
        foreach (var child in removed.ChildSpan)
            EndTree(child);
    }

    private void End(Component component)
    {
        anyGone = true;
        Routines.StopAll(component);
        component.End();
    }

    private void RaiseToAll(Action<Component> hook)
    {
        foreach (var component in hearingApplication.ToArray())
        {
            try
            {
                if (!component.IsDestroyed)
                    hook(component);
            }
            catch (Exception error)
            {
                Log.Failure(component.ToString(), error);
            }
        }
    }
}
