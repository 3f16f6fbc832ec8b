namespace Engine;

/// <summary>Shows and moves the seen part of something longer.</summary>
public class ScrollBar : SlidingControl
{
    /// <summary>The least length of the handle, as a part of the bar, so that it can be seen and hit beside a long list.</summary>
    private const float LeastHandle = 0.05f;

    private float value;
    private float size = 0.2f;

    /// <summary>Tells each new value, whoever set it.</summary>
    [Fill]
    public EventList<float> Changed { get; } = new();

    /// <summary>From 0 to 1.</summary>
    [Fill]
    public float Value
    {
        get => value;
        set
        {
            var fitting = Math.Clamp(value, 0, 1);
            if (this.value == fitting || IsDestroyed)
                return;
            this.value = fitting;
            Arrange();
            if (IsReady)
                Changed.Raise(fitting);
        }
    }

    /// <summary>The seen part of the whole, from 0 to 1, which the handle's length shows.</summary>
    [Fill]
    public float Size
    {
        get => size;
        set
        {
            var fitting = Math.Clamp(value, 0, 1);
            if (size == fitting)
                return;
            size = fitting;
            Arrange();
        }
    }

    public override float NormalizedValue
    {
        get => value;
        set => Value = value;
    }

    protected override float HandleLength => Math.Max(size, LeastHandle);

    protected internal override void OnCreated()
    {
        Handle = Part(0, 0);
        TargetGraphic ??= Handle?.GetComponent<Graphic>();
        base.OnCreated();
    }
}
