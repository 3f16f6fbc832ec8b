/*
 * Builds a row of pages from screen names inside a ScreenScrollRect and keeps their list, position
 * and fading in step. Initialize preloads the screens and subscribes to the scroll rect; OnUpdated
 * waits until all are ready and only then starts the scroll rect, which reports the first screen.
 * From there the scroll rect leads: its events bring indexes, which screenList turns into screens
 * for this class's own events. FadeScreens measures each slide from currentScreenIndex, which
 * moves on only when a page has come to rest.
 */
using System.Numerics;
using Brannock.Extensions;
using Brannock.Sound;
using Brannock.UI;
using Engine;

namespace Brannock.ScreenManagement;

/// <summary>Holds the screens of a category side by side; the player swipes from one to the next.</summary>
public sealed class ScreenScroller : Component
{
    private readonly List<ScreenBase> screenList = [];
    private ScreenScrollRect scrollRect = null!;
    /// <summary>
    /// Set by ScrollRect_OnScreenChanged alone, so during a slide it still names the screen that is
    /// being left.
    /// </summary>
    private int currentScreenIndex;

    public delegate void ScreenChangeEventHandler(ScreenBase? newScreen, ScreenBase? oldScreen);

    public delegate void ScreenDragEventHandler(ScreenBase? currentScreen);

    /// <summary>The way to another screen has passed its middle.</summary>
    public event ScreenChangeEventHandler? OnScreenChangeDetected;

    /// <summary>Another screen has come to rest in the view.</summary>
    public event ScreenChangeEventHandler? OnScreenChangeCompleted;

    public event ScreenDragEventHandler? OnBeginDragScreen;

    [Fill]
    public Settings ScrollSettings { get; set; } = new();

    /// <summary>The sound of a change; none when empty.</summary>
    [Fill(Names = "sound")]
    public string SeName { get; set; } = "";

    /// <summary>The screen to begin with; it may change until all are loaded.</summary>
    public string StartScreenName { get; set; } = "";

    public bool IsLoadingDone { get; private set; }

    public HorizontalGroup? LayoutGroup => scrollRect.Content!.GetComponent<HorizontalGroup>();

    public bool CanDragScreens => scrollRect.CanDrag;

    public bool HasPrevScreen => currentScreenIndex > 0;

    /// <summary>Makes the screens; they show when all have loaded.</summary>
    public void Initialize(ScreenManager screenManager, string[] screenNames, string startScreen, ScreenData? initScreenData)
    {
        var page = scrollRect.Viewport!.Transform.Rect.Size;
        foreach (var name in screenNames)
        {
            // A name that yields no screen is skipped and the rest close up: of A, B and C without
            // B, C gets index 1. Indexes therefore count screenList, not screenNames.
            if (screenManager.PreloadScreen(name, scrollRect.Content!, initScreenData) is not { } screen)
                continue;
            screen.Transform.SetPivotAndAnchors(new Vector2(0, 1));
            screen.Transform.SetSize(page);
            screen.SceneObject.MoveToFront();
            screenList.Add(screen);
        }

        scrollRect.Horizontal = true;
        scrollRect.Vertical = false;
        StartScreenName = startScreen;
        // Subscribed before OnUpdated starts the scroll rect, because that start already raises
        // OnScreenChanged, which tells the first screen that it has been entered and sets
        // currentScreenIndex.
        scrollRect.OnScreenChanged += ScrollRect_OnScreenChanged;
        scrollRect.OnItemChangeDetected += ScrollRect_OnItemChangeDetected;
        scrollRect.OnBeginDragEvent += eventData => OnBeginDragScreen?.Invoke(GetScreenByIndex(eventData.Index));
        scrollRect.Changed.Add(_ => FadeScreens());
    }

    /// <summary>Moves to a screen; false when it is not here.</summary>
    public bool ScrollToScreen(string screenName, ScreenData? screenData) => ScrollToScreen(IndexOf(screenName), screenData);

    public bool ScrollToScreen(int screenIndex, ScreenData? screenData) => scrollRect.ScrollTo(screenIndex, screenData);

    public void ScrollToNextScreen() => scrollRect.ScrollToNext();

    public void ScrollToPrevScreen() => scrollRect.ScrollToPrev();

    public bool HasScreen(string screenName) => IndexOf(screenName) >= 0;

    public bool HasScreen(ScreenBase screen) => screenList.Contains(screen);

    public void SetCanDragScreens(bool value) => scrollRect.SetCanDrag(value);

    public ScreenBase? GetScreenByIndex(int index) => index >= 0 && index < screenList.Count ? screenList[index] : null;

    protected override void OnCreated() => scrollRect = GetComponent<ScreenScrollRect>()!;

    protected override void OnUpdated()
    {
        // An empty list counts as ready too, so Initialize has to run before the first update.
        if (IsLoadingDone || !screenList.TrueForAll(screen => screen.IsReady))
            return;
        IsLoadingDone = true;
        Stage.Current.LayoutNow();
        scrollRect.Initialize(ScrollSettings, IndexOf(StartScreenName), screenList.Count);
        // Must follow the start of the scroll rect, which has set currentScreenIndex by now: with
        // fading on, all screens turn transparent and FadeScreens brings back the one in view.
        foreach (var screen in screenList)
            screen.SetAlpha(ScrollSettings.enableFade ? 0 : 1);
        FadeScreens();
    }

    /// <summary>
    /// Gives -1 when no screen has the name; ScrollTo refuses that index, and HasScreen takes it as
    /// a no.
    /// </summary>
    private int IndexOf(string screenName) => screenList.FindIndex(screen => screen.Name == screenName);

    private void ScrollRect_OnScreenChanged(int newIndex, int oldIndex, ScreenData? screenData)
    {
        var newScreen = GetScreenByIndex(newIndex);
        var oldScreen = GetScreenByIndex(oldIndex);
        oldScreen?.OnScrollLeaveScreen(screenData);
        newScreen?.OnScrollEnterScreen(screenData);
        OnScreenChangeCompleted?.Invoke(newScreen, oldScreen);
        // Until the screens and listeners above have been told, HasPrevScreen still answers for
        // the old index.
        currentScreenIndex = newIndex;
    }

    private void ScrollRect_OnItemChangeDetected(CustomScrollRect.ScrollEventData eventData)
    {
        if (SeName.Length > 0)
            SoundManager.Instance?.PlaySE(SeName);
        OnScreenChangeDetected?.Invoke(GetScreenByIndex(eventData.NewIndex), GetScreenByIndex(eventData.OldIndex));
    }

    /// <summary>Lets the screen that leaves and the one that comes change over into each other.</summary>
    private void FadeScreens()
    {
        if (!ScrollSettings.enableFade || !IsLoadingDone || GetScreenByIndex(currentScreenIndex) is not { } current)
            return;
        var count = screenList.Count;
        // The sign gives the direction: below zero the view has moved towards the previous screen,
        // above zero towards the next.
        var way = scrollRect.HorizontalPosition - ScrollRectUtil.GetNormalizedPosition(currentScreenIndex, count);
        // The share of one page step already covered, at most 1. If a step is 0.5 and the view is
        // 0.2 away, part is 0.4: the current screen gets alpha 0.6 and its neighbour 0.4.
        var part = Math.Min(1, MathF.Round(Math.Abs(way) / ScrollRectUtil.GetNormalizedPosition(1, count), 2));
        current.SetAlpha(1 - part);
        var target = ScrollRectUtil.GetHorizontalNextPosition(scrollRect, count).TargetIndex;
        // While the target is still the current screen, the neighbour on the side of the movement
        // is taken instead, or the current one would get both alphas. Beyond either end
        // GetScreenByIndex gives null and nothing is set.
        if (target == currentScreenIndex)
            target += way < 0 ? -1 : 1;
        GetScreenByIndex(target)?.SetAlpha(part);
    }

    /// <summary>
    /// OnUpdated hands these values to the scroll rect once, when loading is done; enableFade is
    /// also read on every call of FadeScreens.
    /// </summary>
    [Fill]
    public class Settings
    {
        public ScrollerBase.ScrollerMode Mode { get; set; } = ScrollerBase.ScrollerMode.Snap;

        /// <summary>The part of a screen that a drag must pass to change it.</summary>
        public float DragThreshold { get; set; } = 0.5f;

        public Ease ReturnEase { get; set; } = Ease.ExpoOut;

        public float ReturnTime { get; set; } = 0.5f;

        public Ease ChangeScreenEase { get; set; } = Ease.ExpoOut;

        public float ChangeScreenTime { get; set; } = 0.5f;

        /// <summary>A drag that is over sooner is a swipe.</summary>
        public float SwipeDuration { get; set; } = 0.1f;

        public float SwipeThreshold { get; set; } = 0.1f;

        /// <summary>Whether the screens fade into each other.</summary>
        public bool enableFade { get; set; } = true;

        public bool useDragThreshold { get; set; } = true;
    }
}
