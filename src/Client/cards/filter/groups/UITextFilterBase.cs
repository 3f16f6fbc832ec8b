using Engine;

namespace Game.CardFilter;

/// <summary>A group that searches names for what the player has typed, in either kana script.</summary>
public abstract class UITextFilterBase : UIFilterBase
{
    [Fill]
    private InputField inputField;

    protected List<T> internalFilter<T>(List<T> items, Func<T, string> nameOf)
    {
        if (inputField.Text.Length == 0)
            return items;
        var (hiragana, katakana) = (GameUtility.ToHiragana(inputField.Text), GameUtility.ToKatakana(inputField.Text));
        return items.FindAll(item => nameOf(item).Contains(hiragana, StringComparison.Ordinal) || nameOf(item).Contains(katakana, StringComparison.Ordinal));
    }

    protected override void onReset() => inputField.Text = "";
}
