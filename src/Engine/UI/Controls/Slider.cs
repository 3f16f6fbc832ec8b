/*
 * Keeps a number between two ends and shows it as the place of a handle and the length of a fill.
 * Drags arrive through NormalizedValue, which turns a share of the range into Value; the setter
 * fits the number, arranges the parts and then raises Changed.
 */
namespace Engine;

/// <summary>Sets a number between two ends.</summary>
public class Slider : SlidingControl
{
    private float value;
    private float min;
    private float max = 1;
    private bool wholeNumbers;

    /// <summary>Tells each new value, whoever set it, within the ends.</summary>
    [Fill]
    public EventList<float> Changed { get; } = new();

    [Fill]
    public float Min
    {
        get => min;
        set
        {
            min = value;
            Fit();
        }
    }

    [Fill]
    public float Max
    {
        get => max;
        set
        {
            max = value;
            Fit();
        }
    }

    [Fill]
    public bool WholeNumbers
    {
        get => wholeNumbers;
        set
        {
            wholeNumbers = value;
            Fit();
        }
    }

    [Fill]
    public float Value
    {
        get => value;
        set
        {
            // Before the control is ready the number is kept as given, because the ends may be set
            // after it; OnCreated fits it then.
            var fitting = IsReady ? Fitting(value) : value;
            if (this.value == fitting || IsDestroyed)
                return;
            this.value = fitting;
            Arrange();
            if (IsReady)
                Changed.Raise(fitting);
        }
    }

    public override float NormalizedValue
    {
        get => max > min ? (value - min) / (max - min) : 0;
        set => Value = min + value * (max - min);
    }

    /// <summary>Covers the track up to the value.</summary>
    public SceneObject? Fill { get; private set; }

    protected internal override void OnCreated()
    {
        // The base call arranges the parts, so they must be found and the value fitted before it.
        Fill = Part(1, 0);
        Handle = Part(2, 0);
        TargetGraphic ??= Handle?.GetComponent<Graphic>();
        value = Fitting(value);
        base.OnCreated();
    }

    protected override void Arrange()
    {
        base.Arrange();
        Stretch(Fill, 0, NormalizedValue);
    }

    private void Fit()
    {
        Value = value;
        // The setter returns early when the number stays the same, yet its place between the new
        // ends may differ.
        Arrange();
    }

    private float Fitting(float wanted)
    {
        // Math.Clamp throws when the upper end is below the lower, hence the Max.
        var fitting = Math.Clamp(float.IsNaN(wanted) ? min : wanted, min, Math.Max(min, max));
        return wholeNumbers ? MathF.Round(fitting, MidpointRounding.AwayFromZero) : fitting;
    }
}
