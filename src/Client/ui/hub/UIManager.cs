using System.Numerics;
using Brannock.Effect;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using R3;

/// <summary>
/// The hub of what all screens share: the canvases and their screen managers, the mask, the mode of all buttons, and whether the player can touch
/// anything at all. Before it exists there is nothing to mask and nothing to lock.
/// </summary>
public sealed class UIManager : Component
{
    private const string CANVAS_NAME = "MainCanvas";
    private const string FRONT_CANVAS_NAME = "FrontCanvas";
    private const string CAMERA_TAG = "UICamera";

    private static UIManager? instance;
    private static SceneObject? mainCanvas;
    private static SceneObject? frontCanvas;
    private static SceneObject? uiCamera;

    private readonly PopupObjController popupObjController = new();
    private TapEffectController? tapEffect;
    private int eventSystemLockCount;

    [Fill]
    private UIMode mode;

    public delegate void OnScreenClickObserver(ScreenClickResponse response);

    public static UIManager? Instance => instance.Exists() ? instance : null;

    public static Canvas? MainCanvas => Find(ref mainCanvas, CANVAS_NAME)?.GetComponent<Canvas>();

    public static ScreenManager? MainScreenManager => Find(ref mainCanvas, CANVAS_NAME)?.GetComponent<ScreenManager>();

    public static Canvas? FrontCanvas => Find(ref frontCanvas, FRONT_CANVAS_NAME)?.GetComponent<Canvas>();

    /// <summary>The camera that shows the canvases.</summary>
    public static Camera? UICamera
    {
        get
        {
            if (Find(ref uiCamera, CAMERA_TAG) is null)
                uiCamera = Instance is { UICameraPrefab: { } prefab } manager ? prefab.Copy(manager.SceneObject.Parent) : null;
            if (uiCamera?.GetComponent<Camera>() is { } camera)
                return camera;
            Log.Error("not found camera component");
            return null;
        }
    }

    /// <summary>The mode of all buttons; new ones begin in it.</summary>
    public static UIMode Mode => Instance?.mode ?? UIMode.Primary;

    /// <summary>Opens the dialogs that lie over everything.</summary>
    [Fill]
    public ScreenManager? FrontDialogManager { get; set; }

    [Fill]
    public ScreenMask? ScreenMask { get; set; }

    /// <summary>Made where the scene has no camera for canvases.</summary>
    [Fill]
    public SceneObject? UICameraPrefab { get; set; }

    /// <summary>Keeps the player from touching any control, from the next frame on, until it is taken back.</summary>
    public bool EventSystemForceLocked { get; set; }

    public bool IsEventSystemLocked => eventSystemLockCount > 0 || EventSystemForceLocked;

    public PointerSystem UIEventSystem => Stage.Current.Service<PointerSystem>();

    /// <summary>Every living button; see <see cref="AddButton"/>.</summary>
    public SafeList<ButtonData> ButtonList { get; } = [];

    /// <summary>Lets it sparkle where the player touches the screen; null where the scene has no such effect.</summary>
    public TapEffectController? TapEffect
    {
        get
        {
            if (!tapEffect.Exists())
                tapEffect = Stage.Current.FindComponent<TapEffectController>();
            return tapEffect;
        }
    }

    /// <summary>Hears of every press and release, whatever lies there and even while nothing can be touched.</summary>
    public OnScreenClickObserver? ScreenClickObserver { get; set; }

    /// <summary>Keeps the player from touching anything until the lock is given back. Null without a mask.</summary>
    /// <param name="lockName">Tells developers who holds the lock.</param>
    public static IMaskLock? ShowScreenMask(string lockName) => Instance?.ScreenMask?.Show(lockName);

    public static IMaskLock? ShowScreenMask(SceneObject lockSourceObj) => ShowScreenMask(lockSourceObj.Name);

    public static void HideScreenMask(IMaskLock? lockObj) => Instance?.ScreenMask?.Hide(lockObj);

    /// <summary>Switches all input off until as many unlocks have come.</summary>
    public void LockEventSystem()
    {
        eventSystemLockCount++;
        ApplyLocks();
    }

    public void UnlockEventSystem()
    {
        eventSystemLockCount = Math.Max(eventSystemLockCount - 1, 0);
        ApplyLocks();
    }

    /// <summary>Switches all input off until the lock is disposed of.</summary>
    public IDisposable HoldEventSystem()
    {
        LockEventSystem();
        return Disposable.Create(UnlockEventSystem);
    }

    /// <summary>Lets a button follow <see cref="ChangeButtonMode"/> as long as it lives.</summary>
    public void AddButton(ButtonBase button)
    {
        var data = new ButtonData(button);
        ButtonList.Add(data);
        data.RemoveButtonListener(RemoveButton);
    }

    public void RemoveButton(ButtonData data) => ButtonList.Remove(data);

    /// <summary>Puts every button into a mode, and says there whether it can be pressed when that is given.</summary>
    public void ChangeButtonMode(UIMode mode, bool? enabled = null)
    {
        this.mode = mode;
        foreach (var data in ButtonList)
        {
            var button = data.Button;
            if (!button.Exists())
                continue;
            button.ChangeMode(mode);
            if (enabled == true)
                button.Enable(mode);
            else if (enabled == false)
                button.Disable(mode);
        }
    }

    /// <inheritdoc cref="PopupObjController.SetAutoHide"/>
    public void PopupObjAutoHide(SceneObject targetObj, Action? onDisplay = null, Action? onClosed = null) => popupObjController.SetAutoHide(targetObj, onDisplay, onClosed);

    /// <inheritdoc cref="PopupObjController.Hide"/>
    public bool HidePopupObj() => popupObjController.Hide();

    /// <summary>Calls back in the next frame.</summary>
    public void CallWaitForEndOfFrame(Action callback) => Observable.NextFrame().Subscribe(_ => callback());

    /// <summary>Calls back after so much game time.</summary>
    public void WaitForSeconds(float duration, Action? callback) => Timer.After(duration, () => callback?.Invoke(), this);

    public Vector3 ConvertToScreenPoint(Vector3 p) => UICamera?.WorldToScreen(p) ?? default;

    /// <summary>Puts an object and all below it on a drawing layer.</summary>
    public void ChangeLayer(SceneObject obj, string layerName) => obj.SetLayerBelow(layerName);

    public void ChangeOverlayLayer(SceneObject obj) => ChangeLayer(obj, "Overlay");

    public void ChangeDefaultLayer(SceneObject obj) => ChangeLayer(obj, Layers.Default);

    protected override void OnCreated()
    {
        instance = this;
        UIEventSystem.ScreenPressed.Add(OnPressed);
        UIEventSystem.ScreenReleased.Add(OnReleased);
        ScreenMask?.SceneObject.SetActive(false);
    }

    /// <summary>Without a camera nobody would see the canvases.</summary>
    protected override void OnStarted() => _ = UICamera;

    protected override void OnUpdated() => ApplyLocks();

    protected override void OnDestroyed()
    {
        UIEventSystem.ScreenPressed.Remove(OnPressed);
        UIEventSystem.ScreenReleased.Remove(OnReleased);

        // Its locks end with it. If the next start fails, no other manager comes to lift them, and the player has to answer.
        UIEventSystem.IsEnabled = true;
        if (ReferenceEquals(instance, this))
            instance = null;
    }

    private static SceneObject? Find(ref SceneObject? known, string tag)
    {
        if (!known.Exists())
            known = Stage.Current.FindByTag(tag);
        return known;
    }

    private void ApplyLocks()
    {
        if (UIEventSystem.IsEnabled == IsEventSystemLocked)
            UIEventSystem.IsEnabled = !IsEventSystemLocked;
    }

    private void OnPressed(Vector2 position) => Tell(GestureState.Began, position);

    private void OnReleased(Vector2 position) => Tell(GestureState.Ended, position);

    private void Tell(GestureState state, Vector2 position)
    {
        if (ScreenClickObserver is null || UICamera is not { } camera)
            return;
        var depth = camera.WorldToScreen(Transform.Position).Z;
        ScreenClickObserver(new ScreenClickResponse
        {
            GestureState = state,
            TouchPosition = position,
            WorldPosition = camera.ScreenToWorld(new Vector3(position, depth)),
        });
    }

    /// <summary>One of the buttons that follow the mode.</summary>
    public sealed class ButtonData(ButtonBase button)
    {
        public ButtonBase Button => button;

        /// <summary>Calls back when the button is destroyed.</summary>
        public void RemoveButtonListener(Action<ButtonData> removeCallback) => Disposable.Create(() => removeCallback(this)).AddTo(button);
    }
}
