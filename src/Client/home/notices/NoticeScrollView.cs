/*
 * Clones a template row into the scroll's content for each notice and passes on the taps of the
 * rows. Initialize makes the rows and then fills them through Refresh, which can be called again
 * to redraw the same rows but makes no new ones.
 */
using Brannock.AdvScroll;
using Brannock.UI;
using Engine;

namespace Game.Notice;

/// <summary>A row for every notice. Rows differ in height, so none is recycled.</summary>
public sealed class NoticeScrollView : Component
{
    private readonly List<NoticeScrollUpdater> itemUpdaters = [];

    [Fill] private NoticeScrollElement ItemTemplate;
    [Fill] private ScrollView scrollRect;

    public event Action<NoticeData>? OnItemClicked;

    public void Initialize(AdvScrollData data)
    {
        for (var i = 0; i < data.Count; i++)
        {
            var row = GameUtility.MakeClone(ItemTemplate, scrollRect.Content!.Transform)!;
            row.SetupButtonClickEvent(i, data, ScrollOption.None);
            row.OnClickEvent += notice => OnItemClicked?.Invoke(notice);
            itemUpdaters.Add(row.Updater);
        }

        Refresh(data);
    }

    public void Refresh(AdvScrollData data)
    {
        // Stops at the shorter of rows and data: with 5 rows and 3 notices, only the rows 0 to 2
        // are redrawn.
        foreach (var (i, updater) in itemUpdaters.Take(data.Count).Index())
            updater.OnUpdate(i, data, ScrollOption.None);
    }
}
