using System.Globalization;
using Engine;

namespace Game.CardFilter;

/// <summary>A group that searches names for what the player has typed, in either kana script, of any width, and in small or capital letters.</summary>
public abstract class UITextFilterBase : UIFilterBase
{
    private const CompareOptions Tolerance = CompareOptions.IgnoreCase | CompareOptions.IgnoreWidth | CompareOptions.IgnoreKanaType;

    [Fill]
    private InputField inputField;

    protected List<T> internalFilter<T>(List<T> items, Func<T, string> nameOf)
    {
        var typed = inputField.Text.Trim();
        return typed.Length == 0 ? items : items.FindAll(item => CultureInfo.InvariantCulture.CompareInfo.IndexOf(nameOf(item), typed, Tolerance) >= 0);
    }

    protected override void onReset() => inputField.Text = "";
}
