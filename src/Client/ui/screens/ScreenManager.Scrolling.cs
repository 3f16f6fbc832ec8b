using System.Numerics;
using Engine;

namespace Brannock.ScreenManagement;

/// <content>Screens that stand side by side instead of one over the other.</content>
public sealed partial class ScreenManager
{
    private ScreenScroller? scroller;

    /// <summary>The template of what holds the screens.</summary>
    [Fill]
    public ScreenScroller? ScreenScroller { get; set; }

    /// <summary>What holds the screens, once it is made.</summary>
    public ScreenScroller? Scroller => scroller.Exists() ? scroller : null;

    /// <summary>Whether the player can swipe from screen to screen now.</summary>
    public bool CanDragScreens => Scroller is { CanDragScreens: true };

    public void SetCanDragScreens(bool value) => Scroller?.SetCanDragScreens(value);

    /// <summary>Takes the screen that has come to rest in the view as the manager's own.</summary>
    public void OnScrollerScreenChanged(ScreenBase? newScreen, ScreenBase? oldScreen)
    {
        activeScreen = newScreen;
        if (newScreen is not null)
            Header?.OnScreenChangedHeder(newScreen, oldScreen);
    }

    private void SetupScrolling()
    {
        if (ScreenScroller is null)
        {
            Log.Error("[ScreenManager]: ScreenScrollerのプレハブを設定するくだいさい");
            return;
        }

        if (FindScreenCategoryByName(ScrollingCategory)?.AllScreenNames(Source) is not { } names)
            return;
        scroller = (ScreenScroller)ScreenScroller.CopyObject(SceneObject);
        scroller.OnScreenChangeCompleted += OnScrollerScreenChanged;
        scroller.Initialize(this, names, DefaultScreenName, initScreenData);
        scroller.SetCanDragScreens(IsScrollingEnabled);
        scroller.SceneObject.MoveToBack();
        MoveFrameToFront();
        if (!GameUtility.HasSafeAreaInsets())
            return;
        if (IsScrollingSafeArea)
            Lower(scroller, SafeAreaLayout.InsetTop);
        Lower(Header, SafeAreaLayout.InsetTop);
        Lower(Footer, -SafeAreaLayout.InsetBottom);
    }

    private static void Lower(Component? part, float way) => part?.Transform.AnchoredPosition -= new Vector2(0, way);
}
