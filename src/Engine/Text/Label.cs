using System.Numerics;

namespace Engine;

/// <summary>
/// A text in its object's rectangle. With markup on, it knows <c>&lt;color=#rrggbb&gt;</c> (also with alpha), <c>&lt;size=150%&gt;</c>,
/// <c>&lt;b&gt;</c> and <c>&lt;sprite=0&gt;</c>; every other tag shows as it stands. Markup is off unless a label asks for it, so that
/// what players wrote shows as typed; into a text with markup it goes through <see cref="Escape"/>.
/// </summary>
public sealed class Label : Graphic, ILayoutSize
{
    private readonly TextLayout layout = new();
    private readonly TextMesh mesh = new();
    private string? term;
    private bool isCreated;
    private bool followsLanguage;

    /// <summary>What is shown. Setting it ends the tie to a <see cref="Term"/>.</summary>
    [Fill]
    public string Text
    {
        get => layout.Text;
        set
        {
            Term = null;
            Change(ref layout.Text, value ?? "");
        }
    }

    /// <summary>The localisation term whose translation is shown, also after the language has changed; null for a text of its own.</summary>
    [Fill(Names = "term")]
    public string? Term
    {
        get => term;
        set
        {
            if (term == value || IsDestroyed)
                return;
            term = value;
            FollowLanguage(isCreated && term is not null);
        }
    }

    /// <summary>The height of the letters' square, in the canvas's units.</summary>
    [Fill]
    public float Size
    {
        get => layout.Size;
        set => Change(ref layout.Size, Math.Max(value, 0.001f));
    }

    /// <summary>The size down to which a text shrinks until it fits its rectangle; 0 keeps it as it is.</summary>
    [Fill]
    public float SmallestSize
    {
        get => layout.SmallestSize;
        set => Change(ref layout.SmallestSize, value);
    }

    [Fill]
    public FontAsset? Font
    {
        get => layout.Font;
        set => Change(ref layout.Font, value);
    }

    [Fill]
    public bool Bold
    {
        get => layout.Bold;
        set => Change(ref layout.Bold, value);
    }

    /// <summary>Outline and shadow; null for plain letters.</summary>
    [Fill]
    public TextStyle? TextStyle { get; set; }

    [Fill]
    public TextAlignment Alignment
    {
        get => layout.Alignment;
        set => Change(ref layout.Alignment, value);
    }

    [Fill]
    public VerticalAlignment VerticalAlignment
    {
        get => layout.VerticalAlignment;
        set => Change(ref layout.VerticalAlignment, value);
    }

    /// <summary>Whether lines end at the rectangle's edge; else only at line feeds.</summary>
    [Fill]
    public bool Wraps
    {
        get => layout.Wraps;
        set => Change(ref layout.Wraps, value);
    }

    /// <summary>Whether the player is typing the text.</summary>
    internal bool IsTyped
    {
        set => Change(ref layout.IsTyped, value);
    }

    /// <summary>Whether a text that is too long ends in "…"; else it runs over its rectangle.</summary>
    [Fill]
    public bool Ellipsis
    {
        get => layout.Ellipsis;
        set => Change(ref layout.Ellipsis, value);
    }

    /// <summary>The distance of lines, as a multiple of the usual one.</summary>
    [Fill]
    public float LineSpacing
    {
        get => layout.LineSpacing;
        set => Change(ref layout.LineSpacing, value);
    }

    /// <summary>Whether tags in the text are obeyed; else they show as typed.</summary>
    [Fill]
    public bool HasMarkup
    {
        get => layout.HasMarkup;
        set => Change(ref layout.HasMarkup, value);
    }

    /// <summary>The pictures for <c>&lt;sprite=n&gt;</c>.</summary>
    [Fill]
    public Sprite[]? Sprites
    {
        get => layout.Sprites;
        set => Change(ref layout.Sprites, value);
    }

    /// <summary>How much of the text is drawn, from 0 to 1; its lines stay as they are for the whole.</summary>
    public float ShownPart { get; set; } = 1;

    /// <summary>The width of the longest line when only line feeds end lines.</summary>
    public float PreferredWidth => layout.PreferredWidth;

    public float PreferredHeight => layout.HeightAt(Transform.Rect.Width);

    /// <summary>The number of lines shown at the present size.</summary>
    public int LineCount => Arranged.Lines.Length;

    protected internal override Rect DrawnArea
    {
        get
        {
            // Letters reach a little beyond their lines, and outlines and shadows beyond the letters.
            var edge = (0.25f + (TextStyle is { } style ? style.OutlineWidth + style.ShadowOffset.Length() : 0)) * Arranged.FittedSize;
            var extent = layout.Extent;
            var corner = Transform.Rect.Min + extent.Min - new Vector2(edge);
            return new Rect(corner.X, corner.Y, extent.Width + 2 * edge, extent.Height + 2 * edge);
        }
    }

    private TextLayout Arranged
    {
        get
        {
            layout.Arrange(Transform.Rect.Size);
            return layout;
        }
    }

    /// <summary>A text that shows as it was typed also where markup is obeyed.</summary>
    public static string Escape(string text) => text.Replace("<", $"<{LineBreaking.Joiner}", StringComparison.Ordinal);

    /// <summary>The same for a name, which no line ends in.</summary>
    public static string EscapeName(string name) => string.Concat(name.EnumerateRunes().Select(character => $"{character}{LineBreaking.Joiner}"));

    /// <summary>The height that the text needs at a width.</summary>
    public float HeightAt(float width) => layout.HeightAt(width);

    /// <summary>Where the caret stands before a character of the text: its middle and height, in own coordinates.</summary>
    public (Vector2 Center, float Height) CaretAt(int index)
    {
        var (center, height) = Arranged.CaretAt(index);
        return (center + Transform.Rect.Min, height);
    }

    /// <summary>The index before which a caret stands that is set at a point in own coordinates.</summary>
    public int IndexAt(Vector2 point) => Arranged.IndexAt(point - Transform.Rect.Min);

    protected internal override void Draw(DrawList list, float opacity) =>
        mesh.Draw(list, SceneObject, layout, ShownPart, TextStyle, ShownColor, opacity, Material, MaterialValues);

    protected internal override void OnCreated()
    {
        isCreated = true;
        FollowLanguage(term is not null);
    }

    protected internal override void OnDestroyed() => FollowLanguage(false);

    private void FollowLanguage(bool follows)
    {
        if (follows != followsLanguage)
        {
            followsLanguage = follows;
            if (follows)
                Localization.LanguageChanged.Add(ShowTerm);
            else
                Localization.LanguageChanged.Remove(ShowTerm);
        }

        if (follows)
            ShowTerm();
    }

    private void ShowTerm() => Change(ref layout.Text, Localization.Get(term!));

    private void Change<T>(ref T field, T value)
    {
        if (IsDestroyed || EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        layout.Invalidate();
        MarkLayout();
    }
}
