namespace Engine;

/// <summary>Something that cameras show while it runs: a canvas with all its graphics, or a thing in the 3D view.</summary>
public abstract class Drawn : Component
{
    /// <summary>Higher ones are drawn later and so in front; equal ones from far to near.</summary>
    [Fill]
    public int DrawOrder { get; set; }

    /// <summary>Whether it hides by its distance, not by its order; see <see cref="DrawList.AddQuads"/>. Such things are drawn first where a view has depth.</summary>
    protected internal virtual bool IsSolidNow => false;

    protected internal abstract void Draw(DrawList list, Camera camera);

    protected internal override void OnEnabled() => SceneObject.Stage!.Service<Renderer>().Add(this);

    protected internal override void OnDisabled() => SceneObject.Stage!.Service<Renderer>().Remove(this);
}
