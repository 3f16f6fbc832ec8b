using System.Globalization;

namespace Engine;

/// <summary>A text with a caret in it and a selected part, which reaches from the caret to the anchor. What a reader sees as one character stays whole.</summary>
internal sealed class EditedText
{
    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    public int Anchor { get; private set; }

    public int SelectionStart => Math.Min(Caret, Anchor);

    public int SelectionEnd => Math.Max(Caret, Anchor);

    public bool HasSelection => Caret != Anchor;

    public string Selected => Text[SelectionStart..SelectionEnd];

    public void Set(string text)
    {
        Text = text;
        MoveTo(Math.Min(Caret, text.Length), false);
    }

    /// <summary>Puts a text in the place of the selected part, and the caret behind it.</summary>
    public void Replace(string with)
    {
        var start = SelectionStart;
        Text = string.Concat(Text.AsSpan(0, start), with, Text.AsSpan(SelectionEnd));
        MoveTo(start + with.Length, false);
    }

    /// <param name="index">Where the caret goes.</param>
    /// <param name="selects">Whether the way is selected; else nothing is.</param>
    public void MoveTo(int index, bool selects)
    {
        Caret = Math.Clamp(index, 0, Text.Length);
        if (!selects)
            Anchor = Caret;
    }

    public void SelectAll()
    {
        Anchor = 0;
        Caret = Text.Length;
    }

    public int Next(int index) => index < Text.Length ? index + StringInfo.GetNextTextElementLength(Text, index) : index;

    public int Previous(int index)
    {
        var previous = 0;
        for (var at = 0; at < index; at = Next(at))
            previous = at;
        return previous;
    }
}
