using System.Collections;

namespace Engine;

/// <summary>
/// What gives a scene object looks or behaviour. The hooks run on the main thread: created (inside the call that makes the copy, parents first),
/// enabled, started (once, before the first active frame), updated (each active frame), late updated, disabled, destroyed.
/// </summary>
public abstract class Component : EngineObject
{
    private bool enabled = true;
    private bool isCreated;
    private bool hasStarted;
    private List<IDisposable>? subscriptions;

    public SceneObject SceneObject { get; internal set; } = null!;

    public Transform Transform => SceneObject.Transform;

    public string Name => SceneObject.Name;

    /// <summary>The component's own switch; its object stays active.</summary>
    public virtual bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value || IsDestroyed)
                return;
            enabled = value;
            RefreshRunning();
        }
    }

    /// <summary>True while the component is enabled on an active object: only then is it updated, drawn or touched.</summary>
    public bool IsRunning { get; private set; }

    internal long Order { get; private set; }

    /// <summary>What is known of the class.</summary>
    internal ComponentType Class { get; set; } = null!;

    internal bool HasStarted => hasStarted;

    internal bool IsStarting { get; private set; }

    public T? GetComponent<T>()
        where T : class
        => SceneObject.GetComponent<T>();

    public T? GetComponentAbove<T>()
        where T : class
        => SceneObject.GetComponentAbove<T>();

    public T? GetComponentBelow<T>(bool includeInactive = false)
        where T : class
        => SceneObject.GetComponentBelow<T>(includeInactive);

    public List<T> GetComponentsBelow<T>(bool includeInactive = false)
        where T : class
        => SceneObject.GetComponentsBelow<T>(includeInactive);

    /// <summary>Starts a resumable task that belongs to this component. Its first stretch runs at once, up to the first wait.</summary>
    /// <param name="steps">The iterator; see <see cref="Wait"/> for what it may yield.</param>
    /// <param name="whileActive">Whether the task ends when the object is switched off.</param>
    public Routine StartTask(IEnumerator steps, bool whileActive = false) => Stage.Current.Routines.Start(this, steps, whileActive);

    /// <summary>Ends all tasks of this component; a step that is running finishes first.</summary>
    public void StopTasks() => Stage.Current.Routines.StopAll(this);

    /// <summary>Removes this component alone; see <see cref="SceneObject.Destroy"/>.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        SceneObject.DetachComponent(this);
        IsDestroyed = true;
        EndSubscriptions();
        SceneObject.Stage?.MarkLayout(SceneObject);
        SceneObject.Stage?.RemovedComponents.Add(this);
    }

    /// <summary>Copies the object of this component and answers the copy's component of the same place.</summary>
    public Component CopyObject(SceneObject? parent = null)
    {
        var copy = SceneObject.Copy(parent);
        return copy.Components[SceneObject.Components.IndexOf(this)];
    }

    public override string ToString() => $"{GetType().Name} of {SceneObject}";

    protected internal virtual void OnCreated()
    {
    }

    protected internal virtual void OnEnabled()
    {
    }

    protected internal virtual void OnStarted()
    {
    }

    /// <summary><see cref="OnStarted"/> has thrown, or a task that it has begun; so the component may lack what it works with.</summary>
    protected internal virtual void OnStartFailed()
    {
    }

    protected internal virtual void OnUpdated()
    {
    }

    /// <summary>Runs after tweens, animators and a layout pass, for what follows the positions of others.</summary>
    protected internal virtual void OnLateUpdated()
    {
    }

    protected internal virtual void OnDisabled()
    {
    }

    protected internal virtual void OnDestroyed()
    {
    }

    protected internal virtual void OnApplicationFocus(bool hasFocus)
    {
    }

    protected internal virtual void OnApplicationPause(bool isPaused)
    {
    }

    protected internal virtual void OnApplicationQuit()
    {
    }

    internal void EndWith(IDisposable subscription)
    {
        if (IsDestroyed)
            subscription.Dispose();
        else
            (subscriptions ??= []).Add(subscription);
    }

    internal void EndSubscriptions()
    {
        if (subscriptions is null)
            return;
        foreach (var subscription in subscriptions)
            Guard(_ => subscription.Dispose());
        subscriptions = null;
    }

    internal void Begin()
    {
        Create();
        RefreshRunning();
    }

    internal void Create()
    {
        if (isCreated || IsDestroyed)
            return;
        isCreated = true;
        Order = SceneObject.Stage!.Register(this);
        Guard(static component => component.OnCreated());
    }

    internal void RefreshRunning()
    {
        var running = enabled && isCreated && SceneObject.IsActive && !IsDestroyed;
        if (running == IsRunning)
            return;
        IsRunning = running;
        SceneObject.Stage!.MarkLayout(SceneObject);
        if (running)
        {
            if (!hasStarted)
                SceneObject.Stage.Unstarted.Add(this);
            Guard(static component => component.OnEnabled());
        }
        else
        {
            Guard(static component => component.OnDisabled());
        }
    }

    internal void Start()
    {
        if (hasStarted || !IsRunning || IsDestroyed)
            return;
        hasStarted = IsStarting = true;
        var isStarted = Guard(static component => component.OnStarted());
        IsStarting = false;
        if (!isStarted)
            FailStart();
    }

    internal void FailStart() => Guard(static component => component.OnStartFailed());

    internal void End()
    {
        if (!isCreated)
            return;
        isCreated = false;
        if (IsRunning)
        {
            IsRunning = false;
            Guard(static component => component.OnDisabled());
        }

        Guard(static component => component.OnDestroyed());
    }

    internal void Update() => Guard(static component => component.OnUpdated());

    internal void LateUpdate() => Guard(static component => component.OnLateUpdated());

    /// <summary>A hook that fails must not keep the others from running. Answers whether all went well.</summary>
    private bool Guard(Action<Component> hook)
    {
        try
        {
            hook(this);
            return true;
        }
        catch (Exception error)
        {
            Log.Failure(ToString(), error);
            return false;
        }
    }
}
