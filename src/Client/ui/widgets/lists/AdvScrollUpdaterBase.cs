using Brannock.UI;
using Engine;

namespace Brannock.AdvScroll;

/// <summary>
/// Shows one item of a list: a derived class reads it in <see cref="onUpdate(int, AdvScrollData)"/>. For an index that has no item the object hides.
/// </summary>
public abstract class AdvScrollUpdaterBase : Component, IAdvScrollUpdater
{
    protected bool isSetupCompleted;

    public void OnSetup(int index, AdvScrollData? scrollData, ScrollOption scrollOption)
    {
        if (scrollData is null)
            return;
        if (scrollOption == ScrollOption.Unlimited)
            onSetup(index);
        internalSetup(IndexIn(scrollData, index, scrollOption), scrollData);
    }

    public virtual void OnUpdate(int index, AdvScrollData? scrollData, ScrollOption scrollOption)
    {
        if (scrollData is null)
            return;
        if (scrollOption == ScrollOption.Unlimited)
            onUpdate(index);
        internalUpdate(IndexIn(scrollData, index, scrollOption), scrollData);
    }

    protected virtual void internalSetup(int index, AdvScrollData scrollData)
    {
        if (index >= 0 && index < scrollData.Count)
            onSetup(index, scrollData);
    }

    protected virtual void internalUpdate(int index, AdvScrollData scrollData)
    {
        var hasItem = index >= 0 && index < scrollData.Count;
        SceneObject.SetActive(hasItem);
        if (hasItem)
            onUpdate(index, scrollData);
    }

    /// <summary>Prepares for an index, which may lie beyond the list, where that is unlimited.</summary>
    protected virtual void onSetup(int index)
    {
    }

    protected virtual void onSetup(int index, AdvScrollData scrollData)
    {
    }

    /// <summary>Shows what belongs to an index, which may lie beyond the list, where that is unlimited.</summary>
    protected virtual void onUpdate(int index)
    {
    }

    protected virtual void onUpdate(int index, AdvScrollData scrollData)
    {
    }

    private static int IndexIn(AdvScrollData scrollData, int index, ScrollOption scrollOption) =>
        scrollOption == ScrollOption.Loop ? AdvScrollBase.Wrap(index, scrollData.Count) : index;
}
