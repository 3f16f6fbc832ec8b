using Brannock.CameraController;
using Engine;

/// <summary>Draws what the camera on its object has shown through a material, which gets the main camera's "depths".</summary>
public sealed class RenderDepthMap : Component
{
    [Fill]
    private Material mat;

    protected override void OnEnabled() => GetComponent<Camera>()!.Finish = mat;

    protected override void OnStarted()
    {
        if (MainCamera.Find() is { } main)
            mat.Values.Set("depths", main.Depths ??= new Texture(nameof(Camera.Depths), 1, 1));
    }

    protected override void OnDisabled() => GetComponent<Camera>()?.Finish = null;
}
