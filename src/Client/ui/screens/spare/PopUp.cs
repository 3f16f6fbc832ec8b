using Engine;

namespace Brannock.PopUp;

/// <summary>Makes a copy of a template under itself whenever it is asked to.</summary>
public sealed class PopUp : Component
{
    [Fill]
    private SceneObject popupObject;

    public void CreatePopUp() => popupObject.Copy(SceneObject);
}
