using Brannock.Sound;
using Engine;
using R3;

namespace Game.Cards;

/// <summary>A place for one card or shield in a list or a deck. It can be pressed, and it can be on, that is chosen, whatever it holds.</summary>
public abstract class UISelectableCardBase : Component
{
    /// <summary>Shows while the slot is on.</summary>
    [Fill]
    public SceneObject? Effect;

    /// <summary>Seconds after which the slot goes off by itself; never when negative.</summary>
    [Fill]
    public float EffectOffTimer = -1;

    private readonly ObservableValue<bool> isOn = new(false);

    [Fill(Names = "sound")]
    private string seName = "20001";

    private Timer? offTimer;

    /// <summary>The slot was pressed; tells its <see cref="Index"/>.</summary>
    public event Action<int>? OnClickEvent;

    /// <summary>The slot holds something else than before; tells whether it holds anything.</summary>
    public event Action<bool>? OnValueChangeEvent;

    [Fill]
    public CardImageUI CardImage { get; private set; }

    [Fill]
    public Picture? BackgroundImage { get; private set; }

    [Fill]
    public Button? Button { get; private set; }

    [Fill]
    public Animator? FadeInAnimation { get; private set; }

    public bool IsOn => isOn.Value;

    public int Index { get; private set; }

    public abstract bool IsHide { get; }

    public abstract bool IsEmpty { get; }

    /// <summary>Whether the art that was asked for last is grey.</summary>
    protected bool IsGrayscale { get; private set; }

    public void SetIndex(int index) => Index = index;

    public void SetOn() => isOn.Value = true;

    public void SetOff() => isOn.Value = false;

    /// <summary>For a click of the player.</summary>
    public void SetToggleOnOff()
    {
        Stage.Current.Service<PointerSystem>().Settle();
        isOn.Value = !isOn.Value;
    }

    public void SetActive(bool value) => SceneObject.SetActive(value);

    public virtual void Show(bool value)
    {
        if (value)
            Show();
        else
            Hide();
    }

    public virtual void Show() => CardImage.Show(false, 0, null);

    public virtual void Hide(bool value) => Show(!value);

    public virtual void Hide() => CardImage.Hide();

    public void FadeIn() => FadeInAnimation?.SetTrigger("FadeIn");

    public void SetClickDisable(bool value) => SetClickEnable(!value);

    public void SetClickEnable(bool value) => Button?.Enabled = value;

    public void SetBackgroundOff() => BackgroundImage?.Enabled = false;

    /// <summary>Presses the slot in the player's stead.</summary>
    public void DoClick() => Button?.Clicked.Raise();

    public void RemoveEventAll() => OnClickEvent = null;

    public void InvokeValueChangeEvent(bool value) => OnValueChangeEvent?.Invoke(value);

    public virtual void OnClicked() => OnClickEvent?.Invoke(Index);

    /// <summary>Shows these pictures in place of any that are still on their way.</summary>
    public void SetCardImage(Sprite? cardSprite, Material? cardMaterial, Sprite? frameSprite, Material? frameMaterial)
    {
        CardImage.CancelLoad();
        CardImage.CardSprite = cardSprite;
        CardImage.CardMaterial = cardMaterial;
        CardImage.FrameSprite = frameSprite;
        CardImage.FrameMaterial = frameMaterial;
    }

    protected override void OnCreated() => OnSetup();

    /// <summary>Runs once, when the slot is created.</summary>
    protected virtual void OnSetup()
    {
        Button?.Clicked.Add(() =>
        {
            SoundManager.Instance?.PlaySE(seName);
            OnClicked();
        });
        isOn.Subscribe(value => ShowEffect(value && !IsHide)).AddTo(this);
    }

    /// <summary>Whether the art has come, grey or in colour as asked.</summary>
    protected bool HasPicture(bool isGrayscale) => IsGrayscale == isGrayscale && !CardImage.IsLoading;

    /// <summary>Copies the picture that a card carries already; only a card without one has its art loaded.</summary>
    protected void LoadPicture(CardImageBase? carried, bool isGrayscale, Action load, Action? callback)
    {
        IsGrayscale = isGrayscale;
        if (!carried.Exists())
        {
            load();
            return;
        }

        SetCardImage(carried.CardSprite, carried.CardMaterial, carried.FrameSprite, carried.FrameMaterial);
        callback?.Invoke();
    }

    private void ShowEffect(bool isShown)
    {
        if (!Effect.Exists())
            return;
        Effect.SetActive(isShown);
        offTimer?.Dispose();
        if (IsOn && EffectOffTimer >= 0)
            offTimer = Timer.After(EffectOffTimer, SetOff, this);
    }
}
