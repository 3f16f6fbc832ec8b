using System.Globalization;
using Brannock.UI;
using Engine;
using R3;

/// <summary>Keys with which the player enters a code.</summary>
public sealed class NumberInputUI : Component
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
