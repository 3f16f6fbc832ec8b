using Engine;

/// <summary>Lets the colours of a thing in space go round. Its material must be one of the kind "hue"; others that share it stay as they are.</summary>
public sealed class HSVAnim : Component
{
    /// <summary>Degrees a second.</summary>
    [Fill]
    private float force = 100;

    /// <summary>Degrees by which the colours are turned now.</summary>
    private float factor;

    private Drawn3D? target;

    protected override void OnStarted()
    {
        target = GetComponent<Drawn3D>();
        if (target is not null)
            target.MaterialValues ??= new MaterialValues();
    }

    protected override void OnUpdated()
    {
        factor = (factor + force * (float)Stage.Current.Clock.Delta) % 360;
        target?.MaterialValues!.Set("_ColorHSV_Hue_1", factor);
    }
}
