using System.Numerics;
using Engine;

/// <summary>Lets the picture of a thing in space run. All that share its material run with it; that must be one of the kind "scroll".</summary>
public sealed class UVScroll : Component
{
    /// <summary>Whole pictures a second.</summary>
    [Fill]
    private float scrollSpeedX = 0.1f;

    [Fill]
    private float scrollSpeedY = 0.1f;

    private Material? material;

    protected override void OnStarted()
    {
        material = GetComponent<Drawn3D>()?.Material;
        SetOffset(0);
    }

    protected override void OnUpdated() => SetOffset(Stage.Current.Clock.Time);

    private void SetOffset(double time) =>
        material?.Values.Set("offset", new Vector4((float)(time * scrollSpeedX % 1), (float)(time * scrollSpeedY % 1), 0, 0));
}
