using System.Numerics;
using Brannock.Module.Analytics;
using Brannock.ScreenManagement;
using Brannock.Sound;
using Engine;

namespace Brannock.UI;

/// <summary>
/// The game's button. A click first plays the button's sound, then runs its own callbacks, then reports the click where that is wished;
/// further listeners follow in the order of their adding.
/// In a dialog a button that looks as if it spent or destroyed something takes no click that comes before anybody can have read the question.
/// </summary>
public class ButtonBase : UIBase, IUIController, IPointerDownHandler
{
    /// <summary>The look of a button that leads on, and neither spends nor destroys anything.</summary>
    private const string WayOnSprite = "button/primary";

    /// <summary>The looks of one that costs something, and of one that does what cannot be taken back.</summary>
    private const string CostlySprite = "button/gold", DangerousSprite = "button/danger";

    [Fill]
    protected Button? button;

    [Fill]
    protected Label? textComponent;

    /// <summary>For a button that does now and then what cannot be taken back.</summary>
    [Fill]
    private Sprite? dangerSprite;

    /// <summary>For a button whose click is an answer that nothing asks about again, though it looks like none.</summary>
    [Fill]
    private bool isAnswer;

    private readonly OrderedDictionary<string, GroupData> groupCallbackDict = [];

    [Fill]
    private bool useDefaultHierarchy = true;

    [Fill]
    private string? sendEventType;

    [Fill]
    private List<EventParam> sendEventParams = [];

    /// <summary>Whether the button does anything of its own at a click.</summary>
    [Fill]
    private bool click = true;

    private UIModeController? modeController;

    public delegate void OnClickCallback();

    /// <summary>Runs inside the button's own handling of a click, after the sound.</summary>
    public event OnClickCallback? buttonClickCallback;

    /// <summary>The sound of a click; none when empty.</summary>
    [Fill(Names = "sound")]
    public string SeName { get; set; } = "20001";

    public Sprite? Sprite => (Image as Picture)?.Sprite;

    public Material? Material => Image.Material;

    public Color Color => Image.Color;

    /// <summary>Whether it would not yet take a click, since nobody can have read what that does.</summary>
    public bool IsUnread => button is { HasJustAppeared: true } && IsGrave;

    public bool IsInteractable => button!.Interactable;

    private bool IsGrave =>
        (isAnswer || button?.TargetGraphic is Picture { Sprite.Name: CostlySprite or DangerousSprite }) && GetComponentAbove<ScreenBase>() is { HasPopup: true };

    private Graphic Image => button!.TargetGraphic!;

    public void SetText(string text) => textComponent!.Text = text;

    public void SetSprite(Sprite? sprite, Material? material)
    {
        ((Picture)Image).Sprite = sprite;
        SetMaterial(material);
    }

    /// <summary>Shows that what the button does cannot be taken back.</summary>
    public void ShowDanger() => SetSprite(dangerSprite, null);

    public void SetMaterial(Material? material) => Image.Material = material;

    public void SetColor(Color color) => Image.Color = color;

    public void SetColor(float r, float g, float b, float a) => SetColor(new Color(r, g, b, a));

    public void EnableImage() => Image.Enabled = true;

    public void DisableImage() => Image.Enabled = false;

    /// <summary>Presses the button in the player's stead.</summary>
    public void DoClick() => button!.Clicked.Raise();

    /// <summary>A key presses the button: only where a touch could.</summary>
    public void Press()
    {
        if (button is { IsUsable: true } && !IsUnread)
            DoClick();
    }

    /// <summary>What Enter means among these buttons: the one that is lit as the way on. Where several are, the player has to choose.</summary>
    public static ButtonBase? FindWayOn(List<ButtonBase> buttons) =>
        buttons.FindAll(static button => button.button is { IsUsable: true, TargetGraphic: Picture { Sprite.Name: WayOnSprite } } && button.IsWithinReach()) is [var wayOn] ? wayOn : null;

    /// <summary>The only one of these buttons that is to be seen.</summary>
    public static ButtonBase? FindOnly(params ReadOnlySpan<ButtonBase?> answers)
    {
        ButtonBase? only = null;
        foreach (var answer in answers)
        {
            if (answer is not { SceneObject.IsActive: true })
                continue;
            if (only is not null)
                return null;
            only = answer;
        }

        return only;
    }

    /// <summary>Adds a listener of the click.</summary>
    /// <param name="callback">The listener; null only removes.</param>
    /// <param name="IsRemoveAll">Whether <see cref="RemoveAllClickCallback"/> goes first.</param>
    public void SetClickCallback(OnClickCallback? callback, bool IsRemoveAll = false)
    {
        if (IsRemoveAll)
            RemoveAllClickCallback();
        if (callback is not null)
            button!.Clicked.Add(callback.Invoke);
    }

    /// <summary>Adds a listener whose work the next click would take back or answer. A double click runs it once.</summary>
    public void SetSwitchCallback(Action callback) => SetClickCallback(() =>
    {
        Stage.Current.Service<PointerSystem>().Settle();
        callback();
    });

    /// <summary>Adds to what the button itself does at a click, see <see cref="buttonClickCallback"/>.</summary>
    public void SetButtonClickCallback(OnClickCallback? callback, bool IsRemoveAll = false)
    {
        if (IsRemoveAll)
            RemoveAllClickCallback();
        buttonClickCallback += callback;
    }

    /// <summary>Adds a listener that <see cref="RemoveClickCallback"/> can take out again.</summary>
    public void SetClickCallbackAction(Action? listener)
    {
        if (listener is not null)
            button!.Clicked.Add(listener);
    }

    /// <summary>Adds a callback to the group of a key. Groups outlive <see cref="RemoveAllClickCallback"/>.</summary>
    public void SetGroupClickCallback(Action? callback, string key)
    {
        if (callback is null)
            return;
        if (!groupCallbackDict.TryGetValue(key, out var group))
        {
            groupCallbackDict.Add(key, group = new GroupData());
            button!.Clicked.Add(group.EventCallback);
        }

        group.Callbacks += callback;
    }

    public void RemoveClickCallback(Action listener) => button?.Clicked.Remove(listener);

    public void RemoveGroupCallback(string key)
    {
        if (!groupCallbackDict.Remove(key, out var group))
            return;
        button?.Clicked.Remove(group.EventCallback);
        group.Callbacks = null;
    }

    /// <summary>Removes what others have added, but for groups. The sound and the report of a click stay.</summary>
    public void RemoveAllClickCallback()
    {
        if (!button.Exists())
            return;
        button.Clicked.Clear();
        setDefaultCallback();
        buttonClickCallback = null;
    }

    public override void Show(bool value)
    {
        base.Show(value);
        SyncMode();
    }

    /// <summary>Quick clicks that go on are no answer either: each puts it off.</summary>
    void IPointerDownHandler.PointerDown(PointerEvent pointer)
    {
        if (pointer.IsHasty && IsGrave)
            (GetComponent<ArrivalPause>() ?? SceneObject.AddComponent<ArrivalPause>()).Begin();
    }

    public void ToggleInteractable(bool intaractable)
    {
        if (intaractable)
            Enable(UIMode.Primary);
        else
            Disable();
    }

    public void Enable() => Enable(UIMode.Primary);

    /// <summary>Lets the player press the button whenever it is in a mode.</summary>
    public virtual void Enable(UIMode targetMode) => SetMode(targetMode, true);

    public virtual void Disable() => Disable(UIMode.Primary);

    public virtual void Disable(UIMode targetMode) => SetMode(targetMode, false);

    public void ChangeMode(UIMode mode)
    {
        modeController?.ChangeMode(mode);
        modeController?.Update();
    }

    protected override void onAwake()
    {
        base.onAwake();
        UIManager.Instance?.AddButton(this);
        MakeModeController();
    }

    protected override void onSetup()
    {
        if (!button.Exists())
            button = GetComponent<Button>();
        if (!useDefaultHierarchy || !button.Exists())
            return;
        button.TargetGraphic = GetComponent<Picture>() ?? button.TargetGraphic ?? GetComponent<Graphic>();
        if (SceneObject.Children.Count > 0)
            textComponent = ChildComponent<Label>(0);
    }

    protected override void onSetupOnce() => setDefaultCallback();

    protected override void onStart()
    {
        base.onStart();
        SyncMode();
    }

    /// <summary>All that the button itself does at a click.</summary>
    protected virtual void onClick()
    {
        if (SeName.Length > 0)
            SoundManager.Instance?.PlaySE(SeName);
        buttonClickCallback?.Invoke();
        if (string.IsNullOrEmpty(sendEventType) || AttributionManager.Instance is not { } attribution)
            return;
        foreach (var parameter in sendEventParams)
            attribution.SetTrackData(parameter.ParamName, parameter.ParamValue);
        attribution.SendTrackRichEvent(sendEventType);
    }

    protected void setDefaultCallback()
    {
        if (!button.Exists() || !click)
            return;
        button.Clicked.Add(onClick);
        foreach (var group in groupCallbackDict.Values)
            button.Clicked.Add(group.EventCallback);
    }

    /// <summary>Whether the pointer could touch its middle: nothing lies over that, and it is in view.</summary>
    private bool IsWithinReach()
    {
        if (GetComponentAbove<Canvas>()?.SeenBy is not { } camera)
            return false;
        var middle = camera.WorldToScreen(Transform.ToWorld(new Vector3(Transform.Rect.Center, 0)));
        return Stage.Current.Service<PointerSystem>().HitAll(new Vector2(middle.X, middle.Y)) is [var front, ..] && front.Object.GetComponentAbove<ButtonBase>() == this;
    }

    private void MakeModeController()
    {
        if (modeController is not null || !button.Exists())
            return;
        modeController = new UIModeController(button, UIMode.Primary);
        modeController.AddMode(UIMode.Secandary, true, false);
    }

    /// <summary>Follows the mode that all buttons are in.</summary>
    private void SyncMode()
    {
        MakeModeController();
        ChangeMode(UIManager.Mode);
    }

    private void SetMode(UIMode mode, bool interactable)
    {
        if (modeController is null)
        {
            GameLog.ErrorOutput($"mode controllerのインスタンスがありません {Name}");
            return;
        }

        if (modeController.GetModeData(mode) is not { } data)
            return;
        data.Enabled = true;
        data.Interactable = interactable;
        modeController.Update();
    }

    /// <summary>A value that is reported with a click.</summary>
    [Fill]
    public sealed class EventParam
    {
        public string ParamName { get; set; } = "";

        public string ParamValue { get; set; } = "";
    }

    /// <summary>Callbacks that come and go together.</summary>
    public sealed class GroupData
    {
        public Action? Callbacks { get; set; }

        /// <summary>What the click tells. Two reads give equal listeners, so the one takes out the other.</summary>
        public Action EventCallback => Call;

        public void Call() => Callbacks?.Invoke();
    }
}
