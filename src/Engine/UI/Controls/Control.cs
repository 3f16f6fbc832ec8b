namespace Engine;

/// <summary>
/// What the player's hand can use. Three switches are independent: a disabled component does nothing and keeps its look,
/// one that is not interactable does nothing and looks disabled, and a graphic that takes no touches lets them through to what lies behind.
/// </summary>
public abstract class Control : Component, IPointerDownHandler, IPointerUpHandler, IGroupedControl
{
    private readonly ControlAppearance appearance;
    private bool interactable = true;
    private ControlLook look;
    private Graphic? targetGraphic;
    private double appearedAt;

    protected Control()
    {
        appearance = new ControlAppearance(this);
    }

    [Fill]
    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            ShowState();
        }
    }

    /// <summary>The graphic that shows the state.</summary>
    [Fill]
    public Graphic? TargetGraphic
    {
        get => targetGraphic;
        set
        {
            if (ReferenceEquals(targetGraphic, value))
                return;
            appearance.Clear();
            targetGraphic = value;
            ShowState(true);
        }
    }

    [Fill]
    public ControlLook Look
    {
        get => look;
        set
        {
            look = value;
            ShowState(true);
        }
    }

    /// <summary>Laid over the target graphic's own colour, like the next two.</summary>
    [Fill]
    public Color NormalColor { get; set; } = Color.White;

    [Fill]
    public Color PressedColor { get; set; } = new(0.78f, 0.78f, 0.78f);

    [Fill]
    public Color DisabledColor { get; set; } = new(0.6f, 0.6f, 0.6f, 0.7f);

    /// <summary>The size while pressed, as a multiple of the usual one.</summary>
    [Fill]
    public float PressedScale { get; set; } = 1;

    /// <summary>Whether it has been created: a value that is set earlier, while a template or copy is filled, tells nobody.</summary>
    protected bool IsReady { get; private set; }

    /// <summary>Whether the pointer holds it down.</summary>
    public bool IsPressed { get; private set; }

    /// <summary>Whether the player's hand has an effect now: the component runs, is interactable, and no group above has switched controls off.</summary>
    public bool IsUsable => IsRunning && interactable && OpacityGroup.EnablesControls(SceneObject);

    /// <summary>Whether it has come into sight too late for the player to have read it.</summary>
    public bool HasJustAppeared => SceneObject.Stage!.Clock.UnscaledTime - appearedAt < PointerSystem.SecondsToRead;

    public virtual void PointerDown(PointerEvent pointer)
    {
        if (!IsUsable)
            return;
        IsPressed = true;
        ShowState();
    }

    public virtual void PointerUp(PointerEvent pointer)
    {
        IsPressed = false;
        ShowState();
    }

    public void ControlsSwitched() => ShowState();

    protected internal override void OnCreated()
    {
        targetGraphic ??= GetComponent<Graphic>();
        IsReady = true;
    }

    protected internal override void OnEnabled()
    {
        appearedAt = SceneObject.Stage!.Clock.UnscaledTime;
        ShowState(true);
    }

    protected internal override void OnDisabled()
    {
        if (!IsPressed)
            return;
        IsPressed = false;
        ShowState(true);
    }

    /// <summary>The object at a place below this one, as child numbers from the top; null where there is none.</summary>
    protected SceneObject? Part(params ReadOnlySpan<int> path)
    {
        var at = SceneObject;
        foreach (var index in path)
        {
            if (index >= at.Children.Count)
                return null;
            at = at.Children[index];
        }

        return at;
    }

    private void ShowState(bool atOnce = false)
    {
        if (IsReady)
            appearance.Show(!interactable || !OpacityGroup.EnablesControls(SceneObject), atOnce || !IsRunning);
    }
}
