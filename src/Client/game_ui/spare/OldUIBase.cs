/*
 * Gives derived controls shared parts (a control, picture, label and badge) and two observable
 * flags that drive their showing and hiding. OnCreated calls onAwake; OnStarted subscribes to the
 * flags and then calls onStart. From then on a change of canInput is copied to isShow, and a
 * change of isShow ends in ShowProcess or HideProcess. Subclasses override these empty hooks and
 * set the protected flags, while outsiders see them read-only.
 */
using System.Numerics;
using Engine;
using R3;

/// <summary>The base of controls of the older kind; new ones derive from <see cref="Brannock.UI.UIBase"/>.</summary>
public abstract class OldUIBase : Component
{
    protected readonly ObservableValue<bool> isShow = new(false);
    protected readonly ObservableValue<bool> canInput = new(false);

    [Fill]
    protected Control? selectable;

    [Fill]
    protected Picture? baseImage;

    [Fill]
    protected Label? baseText;

    protected Color baseTextColor = Color.White;
    protected int effectID;

    [Fill]
    protected int soundID;

    [Fill]
    protected SceneObject? baseBadge;

    public delegate void AnimationCallback();

    public ReadOnlyValue<bool> IsShow => isShow;

    public ReadOnlyValue<bool> CanInput => canInput;

    public Control? Selectable => selectable;

    public Transform RectTransform => Transform;

    public virtual void Show()
    {
    }

    public virtual void Hide()
    {
    }

    public virtual void PlaySound()
    {
    }

    /// <summary>
    /// Sets both flags, so it also undoes ToggleInteractable(false), whereas Disable leaves
    /// Interactable as it was. All three need selectable to be set, unlike the text setters, which
    /// pass over a missing label.
    /// </summary>
    public void Enable() => selectable!.Enabled = selectable.Interactable = true;

    public void Disable() => selectable!.Enabled = false;

    public void ToggleInteractable(bool interactable) => selectable!.Interactable = interactable;

    public void SetSprite(Sprite? sprite) => baseImage!.Sprite = sprite;

    public void SetText(string text)
    {
        if (baseText is not null)
            baseText.Text = text;
    }

    public void SetTextColor(Color color)
    {
        if (baseText is not null)
            baseText.Color = color;
    }

    public void SetTextSize(int size)
    {
        if (baseText is not null)
            baseText.Size = size;
    }

    public void SetEffect(int id) => effectID = id;

    public void PlayEffect() => Log.Info($"{effectID}");

    public void SetSound(int id) => soundID = id;

    /// <summary>Puts a badge at the upper left corner. What it tells of is up to the badge.</summary>
    public void CreateBadge(int num) => CreateBadge("");

    /// <inheritdoc cref="CreateBadge(int)"/>
    public void CreateBadge(string text)
    {
        if (baseBadge is null)
            return;
        var size = Transform.SizeDelta / 2;
        // Half the size leads from the middle to the corner: at (0, 0) with a size of 100 by 40,
        // the copy goes to (-50, 20). This counts on a pivot in the middle and on a SizeDelta that
        // equals the real size.
        baseBadge.Copy(SceneObject).Transform.Position = new Vector3(Transform.Position.X - size.X, Transform.Position.Y + size.Y, 0);
    }

    protected override void OnCreated() => onAwake();

    protected override void OnStarted()
    {
        isShow.Subscribe(UpdatedShowFlag).AddTo(this);
        canInput.Subscribe(UpdatedInputFlag).AddTo(this);
        // Comes after both subscriptions, so a flag that a subclass changes in onStart already
        // reaches the handlers.
        onStart();
    }

    protected void UpdatedShowFlag(bool value)
    {
        if (value)
            ShowProcess();
        else
            HideProcess();
    }

    /// <summary>
    /// The link runs one way: canInput set to true also shows the control, but a change of isShow
    /// leaves canInput alone.
    /// </summary>
    protected void UpdatedInputFlag(bool value) => isShow.Value = value;

    protected virtual void onAwake()
    {
    }

    protected virtual void onStart()
    {
    }

    protected virtual void ShowProcess()
    {
    }

    protected virtual void HideProcess()
    {
    }

    protected virtual void onComplete()
    {
    }

    protected virtual void onCompleteInput(int[] args)
    {
    }
}
