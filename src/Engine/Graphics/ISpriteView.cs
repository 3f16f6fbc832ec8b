namespace Engine;

/// <summary>Shows a sprite, on a canvas or in the 3D view, for those to whom it makes no difference where.</summary>
public interface ISpriteView
{
    SceneObject SceneObject { get; }

    Sprite? Sprite { get; set; }

    Material? Material { get; set; }

    Color Color { get; set; }
}
