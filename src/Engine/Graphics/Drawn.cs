namespace Engine;

/// <summary>Something that cameras show while it runs: a canvas with all its graphics, or a thing in the 3D view.</summary>
public abstract class Drawn : Component
{
    /// <summary>Higher ones are drawn later and so in front; equal ones from far to near.</summary>
    [Fill]
    public int DrawOrder { get; set; }

    protected internal abstract void Draw(DrawList list, Camera camera);

    protected internal override void OnEnabled() => SceneObject.Stage!.Service<Renderer>().Add(this);

    protected internal override void OnDisabled() => SceneObject.Stage!.Service<Renderer>().Remove(this);
}
