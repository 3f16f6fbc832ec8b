using System.Numerics;

namespace Engine;

/// <summary>
/// A text in its object's rectangle. With markup on, it knows <c>&lt;color=#rrggbb&gt;</c> (also with alpha), <c>&lt;size=30&gt;</c>, <c>&lt;size=150%&gt;</c>,
/// <c>&lt;b&gt;</c> and <c>&lt;sprite=0&gt;</c>; every other tag shows as it stands. What players wrote belongs in a label with markup off.
/// </summary>
public sealed class Label : Graphic, ILayoutSize
{
    private string text = "";

    /// <summary>What is shown. Setting it ends the tie to a <see cref="Term"/>.</summary>
    [Fill]
    public string Text
    {
        get => text;
        set => text = value ?? "";
    }

    /// <summary>The localisation term whose translation is shown, also after the language has changed; null for a text of its own.</summary>
    [Fill]
    public string? Term { get; set; }

    /// <summary>The height of the letters' square, in the canvas's units.</summary>
    [Fill]
    public float Size { get; set; } = 24;

    /// <summary>The size down to which a text shrinks until it fits its rectangle; 0 keeps it as it is.</summary>
    [Fill]
    public float SmallestSize { get; set; }

    [Fill]
    public FontAsset? Font { get; set; }

    [Fill]
    public bool Bold { get; set; }

    /// <summary>Outline and shadow; null for plain letters.</summary>
    [Fill]
    public TextStyle? TextStyle { get; set; }

    [Fill]
    public TextAlignment Alignment { get; set; }

    [Fill]
    public VerticalAlignment VerticalAlignment { get; set; } = VerticalAlignment.Middle;

    /// <summary>Whether lines end at the rectangle's edge; else only at line feeds.</summary>
    [Fill]
    public bool Wraps { get; set; } = true;

    /// <summary>Whether a text that is too long ends in "…"; else it runs over its rectangle.</summary>
    [Fill]
    public bool Ellipsis { get; set; }

    /// <summary>The distance of lines, as a multiple of the usual one.</summary>
    [Fill]
    public float LineSpacing { get; set; } = 1;

    /// <summary>Whether tags in the text are obeyed; else they show as typed.</summary>
    [Fill]
    public bool HasMarkup { get; set; } = true;

    /// <summary>The pictures for <c>&lt;sprite=n&gt;</c>.</summary>
    [Fill]
    public Sprite[]? Sprites { get; set; }

    /// <summary>The width of the longest line when only line feeds end lines.</summary>
    public float PreferredWidth => 0;

    public float PreferredHeight => 0;

    /// <summary>The number of lines at the present width.</summary>
    public int LineCount => 1;

    /// <summary>The height that the text needs at a width.</summary>
    public float HeightAt(float width) => 0;

    /// <summary>Where the caret stands before a character of the text: its middle and height, in own coordinates.</summary>
    public (Vector2 Center, float Height) CaretAt(int index) => default;

    /// <summary>The index before which a caret stands that is set at a point in own coordinates.</summary>
    public int IndexAt(Vector2 point) => 0;

    protected internal override void Draw(DrawList list, float opacity)
    {
    }
}
