/*
 * Holds a key's digit and hands it to its callback at each click; NumberInputUI sets both when it
 * starts, and presses the matching key for a typed digit.
 */
using System.Globalization;
using Brannock.UI;
using Engine;

/// <summary>A key with a digit.</summary>
public sealed class NumberInputComponent : ButtonBase
{
    [Fill]
    private int number;

    [Fill]
    private Label? numberText;

    private Action<int>? callback;

    public int Number => number;

    public void SetNumber(int value) => number = value;

    public void SetNumberText(int value) => numberText?.Text = value.ToString(CultureInfo.InvariantCulture);

    public void SetNumberAndText(int value)
    {
        SetNumber(value);
        SetNumberText(value);
    }

    /// <param name="onNumber">Takes the number at each click.</param>
    public void SetNumberCallback(Action<int>? onNumber) => callback = onNumber;

    protected override void onClick()
    {
        base.onClick();
        // Reads the number at the click, so a later SetNumber needs no new callback.
        callback?.Invoke(number);
    }
}
