using Brannock.ScreenManagement;
using Engine;

/// <summary>The hub of what all screens share. Before it exists there is nothing to mask and nothing to lock.</summary>
public sealed class UIManager : Component
{
    private int eventSystemLockCount;

    public static UIManager? Instance { get; private set; }

    public static Canvas? MainCanvas => CanvasOf("MainCanvas");

    public static Canvas? FrontCanvas => CanvasOf("FrontCanvas");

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

    public void ChangeButtonMode(UIMode mode, bool? enabled = null)
    {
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
