using System.Reflection;

namespace Engine;

/// <summary>
/// Plays an animation on its object and all below. It starts in the default state whenever its object is switched on; switched off alone, it holds its pose.
/// What does not exist counts as a state of length 0 that has ended, with one line in the log, so that nobody waits for ever.
/// </summary>
public sealed class Animator : Component
{
    private readonly Dictionary<string, float> values = [];
    private readonly HashSet<string> triggers = [];
    private readonly HashSet<string> complaints = [];
    private AnimationAsset? asset;
    private AnimatorLayer[]? layers;
    private bool mustStart = true;
    private bool isAdvancing;
    private long advancedIn = -1;
    private string missing = "";
    private long missingUntil = -1;
    private bool owesCalls;

    /// <summary>May be exchanged at any time; the new one starts in its default state.</summary>
    [Fill]
    public AnimationAsset? Asset
    {
        get => asset;
        set
        {
            if (asset == value || IsDestroyed)
                return;
            asset = value;
            layers = null;
            missingUntil = -1;
            mustStart = true;
            if (IsRunning)
                StartLayers();
        }
    }

    /// <summary>1 is as written, 0 holds.</summary>
    [Fill]
    public float Speed { get; set; } = 1;

    private AnimatorLayer[] Layers
    {
        get
        {
            if (layers is null)
                StartLayers();
            return layers!;
        }
    }

    /// <summary>Whether the animation looks at a trigger, flag or number of this name.</summary>
    public bool HasParameter(string name) => asset is not null && asset.Parameters.Contains(name);

    /// <summary>Opens the ways that wait for it, until one is taken. The state has changed before the next frame.</summary>
    public void SetTrigger(string name)
    {
        if (!HasParameter(name))
        {
            // Seen until the next frame is over by whoever asks; the present state goes on beneath.
            Miss("trigger", name);
            missing = name;
            missingUntil = SceneObject.Stage is { } stage ? stage.Clock.FrameCount + 1 : -1;
            return;
        }

        triggers.Add(name);
        SetNumber(name, 1);
    }

    public void SetFlag(string name, bool value) => SetNumber(name, value ? 1 : 0);

    public void SetNumber(string name, float value)
    {
        values[name] = value;
        if (!HasParameter(name))
            Complain($"nothing looks at \"{name}\"");

        // Later in the frame than the animators, the change would come too late for the next one.
        if (!IsRunning || isAdvancing || advancedIn != SceneObject.Stage!.Clock.FrameCount)
            return;
        foreach (var layer in Layers)
            layer.TryLeave();
    }

    public float GetNumber(string name) => values.GetValueOrDefault(name);

    /// <summary>The present state of a layer. To wait for a certain one, ask <see cref="HasPlayed"/>: that ends also where the state is missing.</summary>
    public AnimatorState Current(int layer = 0)
    {
        if (SceneObject.Stage is { } stage && stage.Clock.FrameCount <= missingUntil)
            return AnimatorState.Missing(missing, LayerName(layer));
        return layer < Layers.Length ? Layers[layer].Current : AnimatorState.Missing("", "");
    }

    public string LayerName(int layer) => layer < Layers.Length ? Layers[layer].Source.Name : "";

    /// <summary>Whether a state is the present one and more than so many passes of it have gone by.</summary>
    public bool HasPlayed(string state, float passes = 1, int layer = 0)
    {
        if (layer >= Layers.Length || Layers[layer].Source.Find(state) is null)
        {
            Complain($"no state \"{state}\"");
            return true;
        }

        var current = Current(layer);
        return current.Name == state && current.Time > passes;
    }

    /// <summary>Whether the present state carries a tag and more than so many passes of it have gone by.</summary>
    public bool HasPlayedTag(string tag, float passes = 1, int layer = 0)
    {
        if (layer >= Layers.Length || !Layers[layer].Source.HasTag(tag))
        {
            Complain($"no state has the tag \"{tag}\"");
            return true;
        }

        var current = Current(layer);
        return current.HasTag(tag) && current.Time > passes;
    }

    /// <summary>Goes to a state at once, at a time counted in passes.</summary>
    public void Play(string state, float time = 0, int layer = 0)
    {
        if (layer >= Layers.Length)
        {
            Miss("state", state);
            return;
        }

        Layers[layer].Enter(state);
        SetTime(time, layer);
    }

    /// <summary>Moves the present state to a time counted in passes; 0 plays it from its start.</summary>
    public void SetTime(float time, int layer = 0)
    {
        if (layer < Layers.Length)
            Layers[layer].SetTime(time);
    }

    /// <summary>What is wrong with the animation on this object, or on its template: for the build of the content.</summary>
    public IReadOnlyList<string> FindMistakes()
    {
        var mistakes = new List<string>();
        var called = new HashSet<string>();
        foreach (var layer in asset?.Layers ?? [])
        {
            foreach (var state in layer.States)
            {
                _ = new BoundState(state, SceneObject, mistake => mistakes.Add($"state \"{state.Name}\": {mistake}"));
                called.UnionWith(state.Calls.Select(call => call.Method));
            }

            var wanted = layer.AllTransitions.Select(way => way.To).Append(layer.Default ?? layer.States.FirstOrDefault()?.Name ?? "");
            mistakes.AddRange(wanted.Where(name => layer.Find(name) is null).Select(name => $"there is no state \"{name}\""));
        }

        var missed = AwaitedCalls().Where(call => !called.Contains(call.Method));
        mistakes.AddRange(missed.Select(call => $"no state calls \"{call.Method}\", for which a component waits"));
        return mistakes;
    }

    protected internal override void OnEnabled()
    {
        SceneObject.Stage!.Service<AnimatorRunner>().Add(this);
        if (mustStart)
            StartLayers();
    }

    protected internal override void OnDisabled()
    {
        SceneObject.Stage!.Service<AnimatorRunner>().Remove(this);
        if (SceneObject.IsActive)
            return;
        mustStart = true;
        foreach (var trigger in triggers)
            values.Remove(trigger);
        triggers.Clear();
    }

    internal void Advance()
    {
        var clock = SceneObject.Stage!.Clock;
        advancedIn = clock.FrameCount;
        isAdvancing = true;
        try
        {
            foreach (var layer in Layers)
                layer.Advance(clock.Delta * Speed);
            if (owesCalls)
                MakeAwaitedCalls();
        }
        catch (Exception error)
        {
            Log.Failure(ToString(), error);
        }

        isAdvancing = false;
    }

    internal bool Allows(AnimationTransition way)
    {
        foreach (var condition in way.Conditions)
        {
            if (!condition.Holds(GetNumber(condition.Name)))
                return false;
        }

        return true;
    }

    /// <summary>Takes back the triggers that have opened a way; false when there was none.</summary>
    internal bool UseTriggers(AnimationTransition way)
    {
        var any = false;
        foreach (var condition in way.Conditions)
        {
            if (!triggers.Remove(condition.Name))
                continue;
            values.Remove(condition.Name);
            any = true;
        }

        return any;
    }

    internal void Miss(string kind, string name)
    {
        Complain($"no {kind} \"{name}\"");
        owesCalls = true;
    }

    internal void Complain(string what)
    {
        if ((asset?.Complaints ?? complaints).Add(what))
            Log.Warning($"Animation \"{asset?.Name}\" of {SceneObject}: {what}");
    }

    private void StartLayers()
    {
        mustStart = false;
        layers ??= [.. (asset?.Layers ?? []).Select(layer => new AnimatorLayer(this, layer))];
        foreach (var layer in layers)
            layer.Start();
        owesCalls = layers.Length == 0;
    }

    /// <summary>A missing state has called, in no time, whatever components wait for.</summary>
    private void MakeAwaitedCalls()
    {
        owesCalls = false;
        if (Layers.Length == 0)
            Complain("there is nothing to play");
        foreach (var call in AwaitedCalls())
            call.Bind(SceneObject, Complain)?.Invoke(null);
    }

    private IEnumerable<AnimationCall> AwaitedCalls() =>
        from component in SceneObject.Components
        from waits in component.GetType().GetCustomAttributes<AnimationEventsAttribute>()
        from method in waits.Methods
        select new AnimationCall { Method = method };
}
