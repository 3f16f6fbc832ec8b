/*
 * Views the slot that the base binder found as a UIScrollShield; another slot type makes the cast
 * throw.
 */
namespace Game.CardScroller;

/// <summary>The binder of a <see cref="UIScrollShield"/>.</summary>
public class ScrollShieldUpdater : SelectableShieldUpdater
{
    public UIScrollShield ScrollShield => (UIScrollShield)currentShield;

    public virtual void Show(bool value) => ScrollShield.Show(value);

    public void Hide(bool value) => Show(!value);
}
