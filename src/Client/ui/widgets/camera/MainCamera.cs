using Engine;

namespace Brannock.CameraController;

/// <summary>The camera that shows the world of the present scene: the one whose object carries the tag.</summary>
public static class MainCamera
{
    public const string Tag = "MainCamera";

    public static Camera? Find() => Stage.Current.FindByTag(Tag)?.GetComponent<Camera>();
}
