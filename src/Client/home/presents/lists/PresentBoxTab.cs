/*
 * Puts presents of one kind into a recycling scroll view; RewardTab extends Show with a counter
 * and a button, HistoryTab takes it unchanged.
 */
using Brannock.AdvScroll;
using Engine;

namespace Game.PresentBox;

/// <summary>A list of the present box.</summary>
public abstract class PresentBoxTab<T> : Component
    where T : PresentItem
{
    [Fill]
    protected PresentBoxScrollView ScrollView { get; private set; }

    public void SetActive(bool value) => SceneObject.SetActive(value);

    public virtual void Show(List<T> presents) => ScrollView.OnRefresh(AdvScrollUtility.GetScrollData(presents));
}
