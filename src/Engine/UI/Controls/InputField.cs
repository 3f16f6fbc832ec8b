using System.Globalization;
using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>Lets the player type a text. The first child is seen while it is empty, and the second shows the text.</summary>
public class InputField : Control, IPointerClickHandler, IDragHandler, IKeyboardHandler
{
    private const double DoubleClickSeconds = 0.35;

    /// <summary>The longest text that can be typed without a limit of its own: validators look at the whole text for each character, which a huge paste would turn into minutes.</summary>
    private const int LongestTyped = 2000;

    private const int EmojiJoiner = 0x200D;

    private readonly EditedText edited = new();
    private string composition = "";
    private TextMarks? marks;
    private Vector2 scrolled;
    private int characterLimit;
    private bool isMultiLine;
    private bool isTelling;
    private bool isSelecting;
    private bool isOffered;
    private double clickTime = double.NegativeInfinity;

    /// <summary>Tells each new text, whoever set it.</summary>
    [Fill]
    public EventList<string> Changed { get; } = new();

    /// <summary>Tells the text when the player has finished with it: by Enter, or by going elsewhere.</summary>
    [Fill]
    public EventList<string> Finished { get; } = new();

    /// <summary>Raised by Enter after it has ended the edit, as in a field of one line.</summary>
    [Fill]
    public EventList Entered { get; } = new();

    /// <summary>
    /// Is asked about every typed character: with the text so far, the place, and the character; answers the one to insert, or '\0' for none.
    /// Of several, the last one added decides.
    /// </summary>
    public Func<string, int, char, char>? Validator { get; set; }

    [Fill]
    public string Text
    {
        get => edited.Text;
        set
        {
            var fitting = Fitting(value ?? "");
            if (fitting == edited.Text || IsDestroyed)
                return;
            edited.Set(fitting);
            Show();
            TellChange();
        }
    }

    public Label Label { get; private set; } = null!;

    public Graphic Placeholder { get; private set; } = null!;

    /// <summary>The longest text that fits in; 0 for any that a hand would type.</summary>
    [Fill]
    public int CharacterLimit
    {
        get => characterLimit;
        set
        {
            characterLimit = value;
            if (IsReady)
                Text = edited.Text;
        }
    }

    [Fill]
    public bool IsMultiLine
    {
        get => isMultiLine;
        set
        {
            isMultiLine = value;
            SetUpLabel();
        }
    }

    /// <summary>Whether Enter ends the edit in a field of several lines too, where Shift then begins a new one: for messages, which players send so.</summary>
    [Fill]
    public bool EndsByEnter { get; set; }

    /// <summary>Whether a tap selects the whole text, so that what is typed takes its place: for numbers, which nobody writes on.</summary>
    [Fill]
    public bool ReplacesText { get; set; }

    /// <summary>Starts typing: in place of the whole text, or at the end of a longer one, which is sooner corrected than written anew.</summary>
    public void Focus()
    {
        if (!IsUsable)
            return;
        if (isMultiLine)
            edited.MoveTo(edited.Text.Length, false);
        else
            edited.SelectAll();
        Keyboard.Focus = this;
        Show();
    }

    /// <summary>The same without being asked: until the player types, Escape still means what lies around the field.</summary>
    public void Offer()
    {
        Focus();
        isOffered = IsFocused;
    }

    /// <summary>Ends typing, as Enter does.</summary>
    public void Finish()
    {
        if (ReferenceEquals(Keyboard.Focus, this))
            Keyboard.Focus = null;
    }

    public override void PointerDown(PointerEvent pointer)
    {
        base.PointerDown(pointer);
        if (IsFocused)
            MoveCaretTo(pointer, false);
    }

    public virtual void PointerClick(PointerEvent pointer)
    {
        if (!IsUsable)
            return;
        var now = Stage.Current.Clock.UnscaledTime;
        var isDouble = now - clickTime < DoubleClickSeconds;
        clickTime = now;
        if (isDouble || ReplacesText)
        {
            Focus();
            return;
        }

        if (IsFocused)
            return;
        Keyboard.Focus = this;
        MoveCaretTo(pointer, false);
    }

    /// <summary>A drag selects text while the field is being typed in; else it belongs to the list around the field.</summary>
    public virtual void BeginDrag(PointerEvent pointer)
    {
        isSelecting = IsFocused;
        if (!isSelecting)
            PointerSystem.PassUp<IDragHandler>(this, pointer, static (above, pointer) => above.BeginDrag(pointer));
    }

    public virtual void Drag(PointerEvent pointer)
    {
        if (!isSelecting)
            PointerSystem.PassUp<IDragHandler>(this, pointer, static (above, pointer) => above.Drag(pointer));
        else if (IsFocused)
            MoveCaretTo(pointer, true);
    }

    public virtual void EndDrag(PointerEvent pointer)
    {
        if (!isSelecting)
            PointerSystem.PassUp<IDragHandler>(this, pointer, static (above, pointer) => above.EndDrag(pointer));
    }

    public void FocusGained()
    {
        IsFocused = true;
        var shade = new SceneObject("Marks", Label.SceneObject) { Layer = Label.SceneObject.Layer };
        shade.Transform.IsRect = true;
        shade.Transform.Pivot = Label.Transform.Pivot;
        shade.Transform.AnchorMin = Vector2.Zero;
        shade.Transform.AnchorMax = Vector2.One;
        marks = shade.AddComponent<TextMarks>();
        marks.TakesTouches = false;
        marks.Label = Label;
        Show();
    }

    public void FocusLost()
    {
        IsFocused = isOffered = false;
        TextInput.Stop();
        marks?.SceneObject.Destroy();
        marks = null;
        // What an input method was still composing has been seen as typed, and so it is.
        if (composition.Length > 0)
            Type(composition);
        edited.MoveTo(0, false);
        Show();
        Finished.Raise(edited.Text);
    }

    public bool Take(InputEvent input)
    {
        if (!IsUsable)
        {
            Finish();
            return false;
        }

        switch (input.Kind)
        {
            case InputKind.Text:
                Type(input.Text);
                return true;
            case InputKind.Composition:
                composition = input.Text;
                Show();
                return true;
            case InputKind.KeyDown when composition.Length == 0:
                var isForOthers = isOffered && input.Key == Key.Escape;
                Press(input);
                return !isForOthers;
            default:
                return true;
        }
    }

    protected internal override void OnCreated()
    {
        Placeholder = SceneObject.Children[0].GetComponent<Graphic>()!;
        Label = SceneObject.Children[1].GetComponent<Label>()!;
        base.OnCreated();
        edited.Set(Fitting(edited.Text));
        SetUpLabel();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Finish();
    }

    protected internal override void OnDestroyed()
    {
        // A field that is gone has not heard that it lost the focus, which another one may have by now.
        if (IsFocused && Keyboard.Focus is not InputField)
            TextInput.Stop();
    }

    /// <summary>Whether the keyboard speaks to it.</summary>
    private bool IsFocused { get; set; }

    private Keyboard Keyboard => SceneObject.Stage!.Service<Keyboard>();

    /// <summary>Moves on among the fields of the smallest group that has another, so that Tab stays within a form.</summary>
    private void FocusNeighbour(int step)
    {
        for (var group = SceneObject.Parent; group is not null; group = group.Parent)
        {
            var fields = group.GetComponentsBelow<InputField>().FindAll(other => other.IsUsable);
            if (fields.Count < 2)
                continue;
            fields[(fields.IndexOf(this) + step + fields.Count) % fields.Count].Focus();
            return;
        }
    }

    private void Press(InputEvent input)
    {
        switch (input.Key)
        {
            case Key.Enter when !isMultiLine || (EndsByEnter && !input.Shift):
                // A key that is still held from before, such as from the dialog that has led here, confirms nothing.
                if (input.IsRepeated)
                    break;
                Finish();
                Entered.Raise();
                break;
            case Key.Escape:
                Finish();
                break;
            case Key.Tab:
                FocusNeighbour(input.Shift ? -1 : 1);
                break;
            case Key.Enter:
                Type("\n");
                break;
            case Key.Backspace:
                Delete(edited.Previous(edited.Caret));
                break;
            case Key.Delete:
                Delete(edited.Next(edited.Caret));
                break;
            case Key.Left:
                Move(edited.HasSelection && !input.Shift ? edited.SelectionStart : edited.Previous(edited.Caret), input);
                break;
            case Key.Right:
                Move(edited.HasSelection && !input.Shift ? edited.SelectionEnd : edited.Next(edited.Caret), input);
                break;
            case Key.Up:
                Move(LineAway(1), input);
                break;
            case Key.Down:
                Move(LineAway(-1), input);
                break;
            case Key.Home:
                Move(0, input);
                break;
            case Key.End:
                Move(edited.Text.Length, input);
                break;
            case Key.A when input.Control:
                edited.SelectAll();
                Show();
                break;
            case Key.C when input.Control:
                Copy();
                break;
            case Key.X when input.Control:
                Copy();
                Type("");
                break;
            case Key.V when input.Control:
                Type(Clipboard.Text);
                break;
        }
    }

    private void Copy()
    {
        if (edited.HasSelection)
            Clipboard.Text = edited.Selected;
    }

    private void Move(int index, InputEvent input)
    {
        edited.MoveTo(index, input.Shift);
        Show();
    }

    private void Delete(int upTo)
    {
        if (!edited.HasSelection)
            edited.MoveTo(upTo, true);
        Type("");
    }

    /// <summary>Puts in the place of the selected part what of a text is allowed and fits.</summary>
    private void Type(string typed)
    {
        var before = edited.Text;
        var limit = characterLimit > 0 ? characterLimit : LongestTyped;
        composition = "";
        isOffered = false;
        edited.Replace("");
        foreach (var rune in typed.EnumerateRunes())
        {
            var character = rune.ToString();
            if (!IsWriting(rune) && !(isMultiLine && character == "\n"))
                continue;
            if (edited.Text.Length + character.Length > limit)
                break;
            if (Validator is not null)
            {
                var valid = Validator(edited.Text, edited.Caret, character[0]);
                if (valid == '\0')
                    continue;
                if (valid != character[0])
                    character = valid.ToString();
            }

            edited.Replace(character);
        }

        Show();
        if (edited.Text != before)
            TellChange();
    }

    /// <summary>Whether a character can be seen. Others come along with a paste, and would steer the text unseen.</summary>
    private static bool IsWriting(Rune rune) => rune.Value == EmojiJoiner || Rune.GetUnicodeCategory(rune)
        is not (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator
            or UnicodeCategory.PrivateUse or UnicodeCategory.OtherNotAssigned);

    /// <summary>
    /// A listener may put the text right; then all hear of that text too. That is done once: two that never agree would go on for ever.
    /// </summary>
    private void TellChange()
    {
        if (!IsReady || isTelling)
            return;
        isTelling = true;
        try
        {
            var told = edited.Text;
            Changed.Raise(told);
            if (edited.Text != told)
                Changed.Raise(edited.Text);
        }
        finally
        {
            isTelling = false;
        }
    }

    private string Fitting(string text)
    {
        if (characterLimit <= 0 || text.Length <= characterLimit)
            return text;
        var end = char.IsHighSurrogate(text[characterLimit - 1]) ? characterLimit - 1 : characterLimit;
        return text[..end];
    }

    private void SetUpLabel()
    {
        if (!IsReady)
            return;
        Label.HasMarkup = false;
        Label.Wraps = isMultiLine;
        Label.IsTyped = true;
        Show();
    }

    private void Show()
    {
        if (!IsReady)
            return;
        Placeholder.Enabled = edited.Text.Length == 0 && composition.Length == 0;
        Label.Text = composition.Length == 0 ? edited.Text : edited.Text.Insert(edited.Caret, composition);
        Label.Ellipsis = !IsFocused;
        if (marks.Exists())
        {
            marks.Caret = edited.Caret + composition.Length;
            marks.Composed = edited.Caret..marks.Caret;
            marks.Selected = composition.Length == 0 ? edited.SelectionStart..edited.SelectionEnd : default;
            marks.RestartBlinking();
        }

        ScrollToCaret();
    }

    /// <summary>Shifts a text that is larger than its place so that the caret is seen, and back to its start when nobody types.</summary>
    private void ScrollToCaret()
    {
        var wanted = Vector2.Zero;
        if (marks.Exists())
        {
            var view = Label.Transform.Rect;
            var caret = LineAt(marks.Caret);
            TextInput.Start(PixelsOf(caret));
            var first = LineAt(0);
            var last = LineAt(Label.Text.Length);
            if (isMultiLine)
                wanted.Y = Shift(scrolled.Y, (view.Y, view.Top), (last.Y, first.Top), (caret.Y, caret.Top));
            else
                wanted.X = Shift(scrolled.X, (view.X, view.Right), (first.X, last.Right), (caret.X, caret.Right));
        }

        Label.Transform.AnchoredPosition += wanted - scrolled;
        scrolled = wanted;
    }

    private static float Shift(float present, (float Min, float Max) view, (float Min, float Max) text, (float Min, float Max) caret)
    {
        if (text.Max - text.Min <= view.Max - view.Min)
            return 0;
        var shift = Math.Clamp(present, view.Max - text.Max, view.Min - text.Min);
        return Math.Max(Math.Min(shift, view.Max - caret.Max), view.Min - caret.Min);
    }

    /// <summary>The caret's place before a character, in the label's coordinates.</summary>
    private Rect LineAt(int index)
    {
        var (center, height) = Label.CaretAt(index);
        return new Rect(center.X - TextMarks.CaretWidth / 2, center.Y - height / 2, TextMarks.CaretWidth, height);
    }

    private Rect PixelsOf(Rect area)
    {
        var canvas = GetComponentAbove<Canvas>()!;
        return Rect.Between(PixelOf(area.Min), PixelOf(area.Max));

        Vector2 PixelOf(Vector2 point)
        {
            var onCanvas = canvas.Transform.ToLocal(Label.Transform.ToWorld(new Vector3(point, 0)));
            return canvas.ToScreen(new Vector2(onCanvas.X, onCanvas.Y));
        }
    }

    private void MoveCaretTo(PointerEvent pointer, bool selects)
    {
        edited.MoveTo(Label.IndexAt(pointer.PlaceOn(Label.SceneObject, pointer.Position)), selects);
        Show();
    }

    private int LineAway(int direction)
    {
        var (center, height) = Label.CaretAt(edited.Caret);
        return Label.IndexAt(center + new Vector2(0, direction * height * Label.LineSpacing));
    }
}
