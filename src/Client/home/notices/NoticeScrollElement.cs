/*
 * Joins a notice row to its updater, which draws the notice, and passes the updater's taps on to
 * the row's own listeners. A scroll sets the row up through OnSetup, while NoticeScrollView calls
 * SetupButtonClickEvent directly.
 */
using System.Numerics;
using Brannock.AdvScroll;
using Brannock.UI;
using Engine;

/// <summary>A row of the notices.</summary>
public sealed class NoticeScrollElement : AdvScrollElement
{
    public event Action<NoticeData>? OnClickEvent;

    [Fill]
    public NoticeScrollUpdater Updater { get; private set; }

    public override void OnSetup(ScrollOption scrollOption, int elementIndex, int dataIndex, AdvScrollData? scrollData, Vector2? pos = null)
    {
        if (scrollData is not null)
            SetupButtonClickEvent(dataIndex, scrollData, scrollOption);
        base.OnSetup(scrollOption, elementIndex, dataIndex, scrollData, pos);
    }

    public void SetupButtonClickEvent(int index, AdvScrollData data, ScrollOption option)
    {
        Updater.OnSetup(index, data, option);
        // Each call subscribes once more; NoticeScrollView makes one call for each row.
        Updater.OnClickEvent += notice => OnClickEvent?.Invoke(notice);
    }
}
