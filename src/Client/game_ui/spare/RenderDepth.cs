using Engine;

/// <summary>Has the camera on its object draw how far all is, and which way it faces.</summary>
public sealed class RenderDepth : Component
{
    protected override void OnEnabled() => GetComponent<Camera>()!.Depths ??= new Texture(nameof(Camera.Depths), 1, 1);
}
