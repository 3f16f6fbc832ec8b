using Engine;

namespace Brannock.AdvScroll;

/// <summary>What a list shows when it is empty.</summary>
public class EmptyMessageObject : Component
{
    private bool isActive;

    public void Refresh(bool isEmpty)
    {
        isActive = isEmpty;
        Refresh();
    }

    public void Refresh() => SceneObject.SetActive(isActive);

    protected override void OnStarted() => Refresh();
}
