namespace Engine;

/// <summary>Is on or off; a click changes it.</summary>
public class Toggle : Control, IPointerClickHandler
{
    private bool isOn;
    private Graphic? checkMark;
    private ToggleGroup? group;

    /// <summary>Tells each change, whoever made it.</summary>
    [Fill]
    public EventList<bool> Changed { get; } = new();

    /// <summary>Tells each click of the player, also on a toggle that its group keeps on.</summary>
    public EventList Clicked { get; } = new();

    [Fill]
    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value || IsDestroyed)
                return;
            isOn = value;
            if (!IsReady)
                return;
            ShowCheckMark();
            if (value && group.Exists())
                group.TurnOthersOff(this);
            Changed.Raise(value);
        }
    }

    /// <summary>Seen only while the toggle is on.</summary>
    [Fill]
    public Graphic? CheckMark
    {
        get => checkMark;
        set
        {
            checkMark = value;
            if (IsReady)
                ShowCheckMark();
        }
    }

    /// <summary>The toggles of which one at most is on.</summary>
    [Fill]
    public ToggleGroup? Group
    {
        get => group;
        set
        {
            if (ReferenceEquals(group, value))
                return;
            if (IsReady)
                group?.Leave(this);
            group = value;
            if (IsReady)
                group?.Join(this);
        }
    }

    public void PointerClick(PointerEvent pointer)
    {
        if (!IsUsable)
            return;
        if (!isOn || !group.Exists())
        {
            SceneObject.Stage!.Service<PointerSystem>().Settle();
            IsOn = !isOn;
        }

        Clicked.Raise();
    }

    protected internal override void OnCreated()
    {
        TargetGraphic ??= Part(0)?.GetComponent<Graphic>();
        checkMark ??= Part(0, 0)?.GetComponent<Graphic>();
        base.OnCreated();
        ShowCheckMark();
        group?.Join(this);
    }

    protected internal override void OnDestroyed() => group?.Leave(this);

    private void ShowCheckMark()
    {
        if (checkMark.Exists())
            checkMark.Enabled = isOn;
    }
}
