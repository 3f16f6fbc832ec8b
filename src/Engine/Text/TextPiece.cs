namespace Engine;

/// <summary>One character or picture of a text. Advance and X are parts of the font size.</summary>
internal struct TextPiece
{
    /// <summary>Its place in the source text.</summary>
    public int Index;
    public int Character;
    public Glyph? Glyph;
    public Sprite? Sprite;
    public float Scale;
    public float Advance;
    public Color? Color;
    public bool MayStartLine;

    /// <summary>A line starts here only if the word is longer than a line.</summary>
    public bool ContinuesWord;

    /// <summary>A line starts elsewhere only if that saves a line.</summary>
    public bool StartsPhrase;

    /// <summary>The best place for a line to start.</summary>
    public bool StartsSentence;

    /// <summary>From the start of its line.</summary>
    public float X;

    public readonly bool IsFeed => Character == '\n';

    public readonly bool IsSpace => LineBreaking.IsSpace(Character);
}
