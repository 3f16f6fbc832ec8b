/*
 * Looks the labels up anew at each change and leaves only the first match showing; without a
 * match, all are hidden.
 */
using Engine;
using Game.Cards;

namespace Game.CardFilter;

/// <summary>Shows one of the category labels below it.</summary>
public sealed class SortCategoryObjectController : Component
{
    public void ChangeDisplay(SortCategory category)
    {
        var objects = GetComponentsBelow<SortCategoryObject>(true);
        var shown = objects.Find(label => label.Category == category);
        objects.ForEach(label => label.Show(label == shown));
    }
}
