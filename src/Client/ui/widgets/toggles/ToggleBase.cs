using Brannock.Sound;
using Engine;
using R3;

namespace Brannock.UI;

/// <summary>The game's toggle: a click sounds, and an animator beside it follows the flag "IsOn".</summary>
public class ToggleBase : UIBase, IUIController, IPointerClickHandler
{
    [Fill]
    protected Toggle? toggle;

    [Fill]
    protected Label? textComponent;

    [Fill]
    protected Animator? animator;

    [Fill]
    private bool useDefaultHierarchy = true;

    /// <summary>Whether the toggle does anything of its own when its value changes.</summary>
    [Fill]
    private bool valueChanged = true;

    public event Action<bool>? OnValueChangeEvent;

    /// <summary>The sound of a click; none when empty.</summary>
    [Fill(Names = "sound")]
    public string SeName { get; set; } = "20001";

    public Toggle Toggle => toggle ??= GetComponentBelow<Toggle>(true)!;

    public bool IsOn => Toggle.IsOn;

    /// <summary>The background.</summary>
    public Graphic? TargetGraphic => Toggle.TargetGraphic;

    /// <summary>The check mark.</summary>
    public Graphic? Graphic => Toggle.CheckMark;

    public int SiblingIndex => SceneObject.SiblingIndex;

    /// <summary>The present value, then every change.</summary>
    public Observable<bool> ObservableValueChange =>
        Observable.FromEvent<bool>(Toggle.Changed.Add, listener => Toggle.Changed.Remove(listener)).Prepend(() => IsOn);

    public void SetToggleValue(bool value) => Toggle.IsOn = value;

    public void DoToggle() => Toggle.IsOn = !Toggle.IsOn;

    public void SetToggleGroup(ToggleGroup? group) => Toggle.Group = group;

    public void ToggleInteractable(bool intaractable) => Toggle.Interactable = intaractable;

    public void SetEnable(bool value) => Toggle.Enabled = Toggle.Interactable = value;

    /// <summary>Switches the toggle's component off for true, on for false.</summary>
    public void SetDisable(bool value) => Toggle.Enabled = !value;

    public void Enable() => SetEnable(true);

    public void Disable() => SetDisable(true);

    public void SetValueChangedCallback(Action<bool>? callback)
    {
        if (callback is not null)
            Toggle.Changed.Add(callback);
    }

    /// <summary>Removes what others have added; the toggle's own reaction stays.</summary>
    public void RemoveAllValueChangedCallback()
    {
        if (!toggle.Exists())
            return;
        toggle.Changed.Clear();
        setDefaultCallback();
    }

    public void PointerClick(PointerEvent pointer)
    {
        if (toggle is not { Interactable: true })
            return;
        GameLog.Output("toggle click!");
        onClick();
    }

    protected override void onSetup()
    {
        if (!toggle.Exists())
            toggle = GetComponent<Toggle>();
        if (!animator.Exists())
            animator = GetComponent<Animator>();
        // The toggle itself finds its background and check mark by the same places.
        if (useDefaultHierarchy && toggle.Exists() && SceneObject.Children.Count > 1)
            textComponent = ChildComponent<Label>(1);
    }

    protected override void onSetupOnce() => setDefaultCallback();

    protected virtual void onValueChanged(bool value)
    {
        animator?.SetFlag("IsOn", value);
        OnValueChangeEvent?.Invoke(value);
    }

    protected virtual void onClick()
    {
        if (SeName.Length > 0)
            SoundManager.Instance?.PlaySE(SeName);
    }

    protected void setDefaultCallback()
    {
        if (valueChanged && toggle.Exists())
            toggle.Changed.Add(onValueChanged);
    }
}
