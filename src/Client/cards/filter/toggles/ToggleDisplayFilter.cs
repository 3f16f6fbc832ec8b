/*
 * Copies a toggle's picture or name once, at Setup, and from then on appears and disappears with
 * the toggle's value.
 */
using Brannock.UI;

namespace Game.CardFilter;

/// <summary>An item of a group's summary; it shows while its toggle is on.</summary>
public class ToggleDisplayFilter : DisplayFilter
{
    public override void Setup(ToggleBase toggle)
    {
        var filter = (ToggleFilter)toggle;
        if (filter.Type == ToggleFilterType.Image)
            SetFilterImage(filter.FilterImage);
        else
            SetText(filter.DisplayName);
        SetObservable(toggle);
    }

    public void Show(bool value) => SceneObject.SetActive(value);

    public void Hide(bool value) => Show(!value);

    protected override void OnToggleValueChanged(bool value)
    {
        Show(value);
        // The item's own state must be set first: when it goes off, DisplayControl looks for
        // siblings that are still active, and would otherwise count this one.
        SceneObject.Parent!.Children[0].GetComponent<NotSelectedButton>()?.DisplayControl(value);
    }
}
