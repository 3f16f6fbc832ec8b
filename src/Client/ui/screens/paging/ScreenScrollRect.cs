using Brannock.UI;
using Engine;

namespace Brannock.ScreenManagement;

/// <summary>The scroll view under screens that stand side by side. What a screen is to know travels with the way to it.</summary>
public sealed class ScreenScrollRect : CustomScrollRect
{
    private const string DATA_NAME = "ScreenData";

    /// <summary>Takes the touches while the pages slide: the one that comes has not yet been told that it is there, nor what it is to know.</summary>
    [Fill]
    private SceneObject? Cover;

    public delegate void ScreenChangedEventHandler(int newIndex, int oldIndex, ScreenData? screenData);

    /// <summary>Another page has come to rest in the view; the first one too, with -1 for the old one.</summary>
    public event ScreenChangedEventHandler? OnScreenChanged;

    public void Initialize(ScreenScroller.Settings scrollSettings, int startIndex, int numItems)
    {
        Initialize(
            new ScrollerBase.BaseSettings
            {
                Mode = scrollSettings.Mode,
                DragThreshold = scrollSettings.DragThreshold,
                ReturnEase = scrollSettings.ReturnEase,
                ReturnTime = scrollSettings.ReturnTime,
                ChangeItemEase = scrollSettings.ChangeScreenEase,
                ChangeItemTime = scrollSettings.ChangeScreenTime,
                SwipeDuration = scrollSettings.SwipeDuration,
                SwipeThreshold = scrollSettings.SwipeThreshold,
                EnableFade = scrollSettings.enableFade,
                UseDragThreshold = scrollSettings.useDragThreshold,
            },
            startIndex,
            numItems);
        OnScreenChanged?.Invoke(currIndex, -1, new ScreenData());
    }

    public bool ScrollTo(int index, ScreenData? screenData)
    {
        if (index < 0 || index >= NumItems)
            return false;
        var data = new ScrollData();
        data.SetValue(DATA_NAME, new ScreenData(screenData));
        return ScrollTo(index, data);
    }

    public override bool ScrollTo(int index, ScrollData? scrollData = null)
    {
        if (!base.ScrollTo(index, scrollData))
            return false;
        Cover?.SetActive(true);
        return true;
    }

    /// <summary>The wheel is for the lists on the pages.</summary>
    public override void Wheel(PointerEvent pointer)
    {
    }

    protected override void OnChangeScreenTweenComplete(int newIndex, int oldIndex, ScrollData? scrollData)
    {
        Cover?.SetActive(false);
        base.OnChangeScreenTweenComplete(newIndex, oldIndex, scrollData);

        // Last, because the page that has come may at once send the player on to another.
        OnScreenChanged?.Invoke(newIndex, oldIndex, scrollData?.GetValue<ScreenData>(DATA_NAME));
    }
}
