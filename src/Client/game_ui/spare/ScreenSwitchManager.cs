/*
 * Keeps a screen in one of two arrangements by sliding each main object to its placeholder and
 * back. Every frame the window's size sets screenSwitch, whose subscription calls Arrange, and
 * that moves all the controllers built at the start. ToggleButton sets the same value by hand and
 * stops the window from deciding. The flag isMain remembers which side the objects were last sent
 * to.
 */
using Engine;
using R3;

/// <summary>Arranges a screen anew when the window becomes wider than high, and back.</summary>
public sealed class ScreenSwitchManager : Component
{
    private readonly ScreenSwitchReactiveProperty screenSwitch = new();
    private readonly List<ScreenSwitchController> switchControllerList = [];

    /// <summary>Seconds of a move.</summary>
    [Fill]
    private float duration;

    /// <summary>
    /// Starts true because the objects begin at their own places; the first change to Main
    /// therefore moves nothing.
    /// </summary>
    private bool isMain = true;

    public static ScreenSwitchManager? Instance { get; private set; }

    public static ScreenSwitchReactiveProperty? ScreenSwitch => Instance?.screenSwitch;

    /// <summary>Whether the mode stays whatever the window does.</summary>
    [Fill]
    public bool ScreenImmobilise { get; set; }

    [Fill]
    public ScreenOrientation MainOrientation { get; set; } = ScreenOrientation.Portrait;

    [Fill]
    public ScreenOrientation SubOrientation { get; set; } = ScreenOrientation.LandscapeLeft;

    [Fill]
    public List<SceneObject?> MainObjectList { get; set; } = [];

    /// <summary>Placeholders: where the main objects of the same numbers stand on a wide screen.</summary>
    [Fill]
    public List<SceneObject?> SubObjectList { get; set; } = [];

    /// <summary>Changes the mode, which then no longer follows the window.</summary>
    public void ToggleButton()
    {
        // Only Main leads to Sub; both Sub and All lead to Main.
        screenSwitch.Value = screenSwitch.Value == ScreenMode.Main ? ScreenMode.Sub : ScreenMode.Main;
        Display.Current.Force(screenSwitch.Value == ScreenMode.Main ? MainOrientation : SubOrientation);
        // Without this, the next OnUpdated would set the mode from the window's size again.
        ScreenImmobilise = true;
    }

    public void MovePositionMainToSub()
    {
        // A repeated call starts no second move, but the flag is set even while the list is still
        // empty.
        if (isMain)
            switchControllerList.ForEach(controller => controller.SwitchToSub());
        isMain = false;
    }

    public void MovePositionSubToMain()
    {
        if (!isMain)
            switchControllerList.ForEach(controller => controller.SwitchToMain());
        isMain = true;
    }

    /// <summary>
    /// Reaches only controllers already in the list, so OnStarted calls it after filling that.
    /// </summary>
    public void SetDuration(float value) => switchControllerList.ForEach(controller => controller.Duration = value);

    protected override void OnCreated()
    {
        if (Instance.Exists())
            Log.Error("[ScreenRotationManager]: Multiple instance detected!");
        Instance = this;
        screenSwitch.Subscribe(Arrange).AddTo(this);
    }

    protected override void OnStarted()
    {
        screenSwitch.Value = ScreenMode.Main;
        // Pairs go by index and end with the shorter list: three main objects and two placeholders
        // give at most two controllers.
        foreach (var (main, sub) in MainObjectList.Zip(SubObjectList))
        {
            if (main.Exists() && sub.Exists())
                switchControllerList.Add(new ScreenSwitchController(main, sub));
        }

        // Hidden only now, after the controllers have read the placeholders' positions.
        SetActive(SubObjectList, false);
        SetDuration(duration);
    }

    protected override void OnUpdated()
    {
        // A square window counts as Main, as width must exceed height: 1080 by 1080 is Main, 1081
        // by 1080 is Sub.
        if (!ScreenImmobilise)
            screenSwitch.Value = Display.Current.Width > Display.Current.Height ? ScreenMode.Sub : ScreenMode.Main;
    }

    protected override void OnDestroyed()
    {
        // A later instance may have taken the place already, and its reference must stay.
        if (ReferenceEquals(Instance, this))
            Instance = null;
    }

    private static void SetActive(List<SceneObject?> objects, bool isActive)
    {
        foreach (var found in objects)
        {
            if (found.Exists())
                found.SetActive(isActive);
        }
    }

    private void Arrange(ScreenMode mode)
    {
        if (mode == ScreenMode.Sub)
        {
            MovePositionMainToSub();
            return;
        }

        // All shows both groups and then goes on below, so the main objects also return to their
        // own places.
        if (mode == ScreenMode.All)
        {
            SetActive(MainObjectList, true);
            SetActive(SubObjectList, true);
        }

        MovePositionSubToMain();
    }
}
