using System.Globalization;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using R3;

/// <summary>Keys with which the player enters a code. The keyboard's do the same while nothing lies over them.</summary>
public sealed class NumberInputUI : Component, IKeyboardHandler
{
    [Fill]
    private Settings settings = new();

    /// <summary>Takes the digits of a complete code when the player confirms it.</summary>
    public event Action<string[]>? EditEndEvent;

    public event Action? OnCloseClickEvent;

    /// <summary>Takes the last digit back.</summary>
    [Fill]
    public ButtonBase? BackButton { get; set; }

    /// <summary>Takes all digits back.</summary>
    [Fill]
    public ButtonBase? CancelButton { get; set; }

    [Fill]
    public ButtonBase? OkButton { get; set; }

    [Fill]
    public ButtonBase? CloseButton { get; set; }

    [Fill]
    public NumberDisplayController NumberDisplayController { get; set; }

    /// <summary>The keys; they get their numbers in this order.</summary>
    [Fill]
    public List<NumberInputComponent> InputComponents { get; set; } = [];

    private bool IsInFront => Stage.Current.Service<ScreenKeys>().FrontScreen == GetComponentAbove<ScreenBase>();

    public void FocusGained() => TextInput.Start(default);

    public void FocusLost() => TextInput.Stop();

    /// <summary>It keeps the focus while a dialog lies over it, but takes no digits then.</summary>
    public bool Take(InputEvent input)
    {
        if (!IsInFront)
            return false;
        if (input is { Kind: InputKind.KeyDown, Key: Key.Backspace })
        {
            BackButton?.Press();
            return true;
        }

        if (input.Kind != InputKind.Text)
            return false;
        foreach (var digit in input.Text.Where(char.IsDigit))
            InputComponents.Find(key => key.Number == (int)char.GetNumericValue(digit))?.Press();
        return true;
    }

    protected override void OnStarted()
    {
        NumberDisplayController.Initialize(settings);
        NumberDisplayController.IsAvailable.Subscribe(isAvailable => OkButton?.ToggleInteractable(isAvailable)).AddTo(this);
        for (var i = 0; i < InputComponents.Count; i++)
        {
            InputComponents[i].SetNumberAndText((settings.StartNumber + i) % InputComponents.Count);
            InputComponents[i].SetNumberCallback(number => NumberDisplayController.SetText(number.ToString(CultureInfo.InvariantCulture)));
        }

        BackButton?.SetClickCallback(NumberDisplayController.ClearLast);
        CancelButton?.SetClickCallback(NumberDisplayController.ClearAll);
        OkButton?.SetClickCallback(Confirm);
        CloseButton?.SetClickCallback(() => OnCloseClickEvent?.Invoke());
    }

    /// <summary>It has no field to click into, so it takes the focus whenever nobody else has it.</summary>
    protected override void OnUpdated()
    {
        var keyboard = Stage.Current.Service<Keyboard>();
        if (keyboard.Focus is null && IsInFront)
            keyboard.Focus = this;
    }

    /// <summary>What is gone does not hear that it lost the focus, and input methods would stay open.</summary>
    protected override void OnDestroyed()
    {
        if (ReferenceEquals(Stage.Current.Service<Keyboard>().Focus, this))
            TextInput.Stop();
    }

    private void Confirm()
    {
        if (NumberDisplayController.IsAvailable.Value)
            EditEndEvent?.Invoke(NumberDisplayController.GetResult());
    }

    [Fill]
    public sealed class Settings
    {
        /// <summary>The number of the first key. After the highest one follows 0.</summary>
        public int StartNumber { get; set; } = 1;
    }
}
