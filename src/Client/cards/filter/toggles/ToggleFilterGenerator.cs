/*
 * Copies templates into a group: one toggle per data row, each with a summary item that follows
 * it. Groups with ready-made toggles use only CreateDisplayFilter, and so need no toggle template.
 */
using Engine;

namespace Game.CardFilter;

/// <summary>Makes the toggles of a group and the items of its summary.</summary>
public sealed class ToggleFilterGenerator : FilterGeneratorBase
{
    [Fill]
    public ToggleFilter? ToggleFilterTemplate;

    [Fill]
    public ToggleDisplayFilter DisplayFilterTemplate;

    public void GenerateFilters(UIToggleFilterBase group, List<ToggleFilterData> dataList) => group.SetToggleFilterObjects(dataList.ConvertAll(data =>
    {
        var toggle = (ToggleFilter)ToggleFilterTemplate!.CopyObject(group.ToggleFilterTransform);
        // ID and text come before the summary item, whose Setup reads them at once and would
        // otherwise show the template's.
        toggle.SetId(data.ID);
        toggle.SetText(data.Name);
        CreateDisplayFilter(toggle, group.DisplayFilterTransform!);
        return toggle;
    }));

    public void CreateDisplayFilter(ToggleFilter toggleFilter, SceneObject displayFilterTransform) =>
        ((ToggleDisplayFilter)DisplayFilterTemplate.CopyObject(displayFilterTransform)).Setup(toggleFilter);
}
