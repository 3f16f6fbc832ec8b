/*
 * Gathers the clicks of the single rows into one event for the whole list. Subclasses override the
 * handler to add what a touch does.
 */
using Brannock.AdvScroll;

namespace Game.Profile.Title;

/// <summary>A list of titles that tells which one was touched.</summary>
public abstract class TitleListScrollView : AdvScrollView
{
    public event Action<TitleData>? OnClickEvent;

    /// <summary>
    /// The rows are hooked up in the base's callback, before the caller's own callback runs.
    /// </summary>
    public override void OnInit(AdvScrollData? scrollData = null, Action? callback = null) => base.OnInit(scrollData, () =>
    {
        foreach (var row in Elements.SelectMany(element => element.GetUpdaterList()).OfType<TitleItemUpdater>())
            row.OnClickEvent += Element_OnClickEvent;
        callback?.Invoke();
    });

    protected virtual void Element_OnClickEvent(TitleData title) => OnClickEvent?.Invoke(title);
}
