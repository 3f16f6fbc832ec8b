using Engine;

namespace Brannock.ScreenManagement;

/// <summary>
/// Gives one press of Escape or Enter to one of the managers that have none above them: to the frontmost that shows something. Like touches it does nothing
/// while input is locked or its mask is held, since what the player waits for would come to a closed screen.
/// </summary>
internal sealed class ScreenKeys(Stage stage)
{
    private readonly List<ScreenManager> managers = [];
    private ScreenManager? receiver;
    private bool isHeld;
    private long decidedIn = -1;

    /// <summary>Lies over all screens as long as it exists, such as a film, and sees to the keys itself.</summary>
    public Component? Cover { private get; set; }

    /// <summary>The scene that is being told. Enter turns its pages and means nothing below the dialogs in front, unless a page waits for what the player does there.</summary>
    public ScenarioPlayer? Scene { private get; set; }

    private static bool AreLocked => UIManager.Instance is { IsEventSystemLocked: true } or { ScreenMask.IsHeld: true };

    /// <summary>Whether Enter was pressed for something that is no screen, such as a scene: no dialog lies over it.</summary>
    public static bool WasEnterPressedBelowDialogs() =>
        Stage.Current.Service<Keyboard>().WasPressed(Key.Enter) && !AreLocked && UIManager.Instance?.FrontDialogManager?.ActiveScreen is null;

    /// <summary>The screen that the keys mean.</summary>
    public ScreenBase? FrontScreen => FrontManager?.TopActiveScreen();

    private ScreenManager? FrontManager => managers.Where(candidate => candidate.IsShowing).MaxBy(OrderOf);

    public void Add(ScreenManager manager) => managers.Add(manager);

    public void Remove(ScreenManager manager) => managers.Remove(manager);

    /// <summary>Whether the key was pressed in this frame and the press is this manager's. Null asks for a press that no manager gets, since none shows anything.</summary>
    public bool WasPressedFor(ScreenManager? manager, Key key)
    {
        if (!stage.Service<Keyboard>().WasPressed(key))
            return false;
        if (decidedIn != stage.Clock.FrameCount)
        {
            // Decided once a frame: what the first manager closes must not uncover the next one to the same press.
            decidedIn = stage.Clock.FrameCount;
            isHeld = Cover.Exists() || AreLocked;
            receiver = FrontManager;
        }

        return !isHeld && receiver == manager && !(key == Key.Enter && Scene is { IsHeld: false } && manager != UIManager.Instance?.FrontDialogManager);
    }

    private static int OrderOf(ScreenManager manager) => manager.GetComponentAbove<Canvas>()?.DrawOrder ?? 0;
}
