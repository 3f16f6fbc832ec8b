using Engine;

namespace Game.Cards;

/// <summary>Shows some objects while a control is on, and others while it is off.</summary>
public abstract class OnOffHelperBase : Component
{
    [Fill]
    public List<SceneObject> OnObjects = [];

    [Fill]
    public List<SceneObject> OffObjects = [];

    protected void Apply(bool isOn)
    {
        OnObjects.ForEach(shown => shown.SetActive(isOn));
        OffObjects.ForEach(shown => shown.SetActive(!isOn));
    }
}
