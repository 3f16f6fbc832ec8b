using System.Reflection;

namespace Engine;

/// <summary>
/// Plays an animation on its object and all below. It starts in the default state whenever its object is switched on; switched off alone, it holds its pose.
/// The build of the content refuses an animation that does not fit its object.
/// </summary>
public sealed class Animator : Component
{
    private readonly Dictionary<string, float> values = [];
    private readonly HashSet<string> triggers = [];
    private AnimationAsset? asset;
    private AnimatorLayer[]? layers;
    private bool mustStart = true;
    private bool isAdvancing;
    private long advancedIn = -1;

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

    /// <summary>Opens the ways that wait for it, until one is taken. The state has changed before the next frame.</summary>
    public void SetTrigger(string name)
    {
        triggers.Add(name);
        SetNumber(name, 1);
    }

    public void SetFlag(string name, bool value) => SetNumber(name, value ? 1 : 0);

    public void SetNumber(string name, float value)
    {
        values[name] = value;
        // Later in the frame than the animators, the change would come too late for the next one.
        if (!IsRunning || isAdvancing || advancedIn != SceneObject.Stage!.Clock.FrameCount)
            return;
        foreach (var layer in Layers)
            layer.TryLeave();
    }

    /// <summary>The present state of a layer.</summary>
    public AnimatorState Current(int layer = 0) => Layers[layer].Current;

    /// <summary>Goes to a state at once.</summary>
    public void Play(string state) => Layers[0].Enter(state);

    /// <summary>Moves the present state to a time counted in passes; 0 plays it from its start.</summary>
    public void SetTime(float time) => Layers[0].SetTime(time);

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

            var wanted = layer.AllTransitions.Select(way => way.To).Append(layer.First);
            mistakes.AddRange(wanted.Where(name => layer.Find(name) is null).Select(name => $"there is no state \"{name}\""));
        }

        var awaited = SceneObject.Components.SelectMany(component => component.GetType().GetCustomAttributes<AnimationEventsAttribute>()).SelectMany(waits => waits.Methods);
        mistakes.AddRange(awaited.Where(method => !called.Contains(method)).Select(method => $"no state calls \"{method}\", for which a component waits"));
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
            if (!condition.Holds(values.GetValueOrDefault(condition.Name)))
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

    private void StartLayers()
    {
        mustStart = false;
        layers ??= [.. (asset?.Layers ?? []).Select(layer => new AnimatorLayer(this, layer))];
        foreach (var layer in layers)
            layer.Start();
    }
}
