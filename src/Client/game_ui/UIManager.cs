using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using R3;

/// <summary>The hub of what all screens share. Before it exists there is nothing to mask and nothing to lock.</summary>
public sealed class UIManager : Component
{
    private readonly SafeList<ButtonBase> buttons = [];
    private int eventSystemLockCount;
    private UIMode mode;

    public static UIManager? Instance { get; private set; }

    public static Canvas? MainCanvas => CanvasOf("MainCanvas");

    public static Canvas? FrontCanvas => CanvasOf("FrontCanvas");

    /// <summary>The mode of all buttons; new ones begin in it.</summary>
    public static UIMode Mode => Instance?.mode ?? UIMode.Primary;

    /// <summary>Opens the dialogs that lie over everything.</summary>
    [Fill]
    public ScreenManager? FrontDialogManager { get; set; }

    [Fill]
    public ScreenMask? ScreenMask { get; set; }

    /// <summary>Keeps the player from touching anything until the lock is given back. Null without a mask.</summary>
    public static IMaskLock? ShowScreenMask(string lockName) => Instance?.ScreenMask?.Show(lockName);

    public static void HideScreenMask(IMaskLock? lockObj) => Instance?.ScreenMask?.Hide(lockObj);

    /// <summary>Switches all input off until as many unlocks have come.</summary>
    public void LockEventSystem() => SetLocks(eventSystemLockCount + 1);

    public void UnlockEventSystem() => SetLocks(Math.Max(eventSystemLockCount - 1, 0));

    /// <summary>Lets a button follow <see cref="ChangeButtonMode"/> as long as it lives.</summary>
    public void AddButton(ButtonBase button)
    {
        buttons.Add(button);
        Disposable.Create(() => buttons.Remove(button)).AddTo(button);
    }

    /// <summary>Puts every button into a mode, and says there whether it can be pressed when that is given.</summary>
    public void ChangeButtonMode(UIMode mode, bool? enabled = null)
    {
        this.mode = mode;
        foreach (var button in buttons)
        {
            if (!button.Exists())
                continue;
            button.ChangeMode(mode);
            if (enabled == true)
                button.Enable(mode);
            else if (enabled == false)
                button.Disable(mode);
        }
    }

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(Instance, this))
            Instance = null;
    }

    private static Canvas? CanvasOf(string tag) => Stage.Current.FindByTag(tag)?.GetComponent<Canvas>();

    private void SetLocks(int count)
    {
        eventSystemLockCount = count;
        Stage.Current.Service<PointerSystem>().IsEnabled = count == 0;
    }
}
