/*
 * Each method formats the value it is given and overwrites the one label, so the latest call wins;
 * only Count keeps a state between calls.
 */
using System.Globalization;
using Engine;

namespace Brannock.Gallery;

/// <summary>A text that shows what a control beside it tells.</summary>
public class Echo : Component
{
    [Fill]
    private Label label;

    private int count;

    public void Count() => label.Text = $"{++count}";

    public void ShowFlag(bool value) => label.Text = value ? "オン" : "オフ";

    public void ShowNumber(float value) => label.Text = value.ToString("0.##", CultureInfo.InvariantCulture);

    /// <summary>
    /// Choices count from 0, so 0 is shown as 1.
    /// </summary>
    public void ShowChoice(int value) => label.Text = $"{value + 1} 番目";

    public void ShowLength(string text) => label.Text = $"{text.Length} 文字";
}
