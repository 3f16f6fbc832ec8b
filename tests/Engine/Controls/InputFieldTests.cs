using System.Numerics;
using Xunit;

namespace Engine.Tests;

public class InputFieldTests
{
    private static readonly Dictionary<string, (Action<InputFieldTests> Play, string Heard, string Text)> cases = new()
    {
        ["a long commit arrives whole, as one change"] = (
            test => test.Type($"type {new string('あ', 100)}"), new string('あ', 100), new string('あ', 100)),

        ["keys edit the text, and what a reader sees as one character goes at once"] = (
            test => test.Type("type a👨‍👩‍👧b | key Left, key Backspace | key Left, type x | key End, key Left shift, type c | key Home, key Delete"),
            "a👨‍👩‍👧b, ab, xab, xac, ac",
            "ac"),

        ["copy, cut and paste"] = (
            test => test.Type("type abc | key A control, key C control, key End, key V control | key A control, key X control | key V control, key V control"),
            "abc, abcabc, , abcabc, abcabcabcabc",
            "abcabcabcabc"),

        ["a limit cuts what is typed, pasted and set"] = (
            test =>
            {
                test.field.CharacterLimit = 3;
                test.Type("type abcde | type f");
                test.field.Text = "wxyz";
            },
            "abc, wxy",
            "wxy"),

        ["a huge paste is cut also where there is no limit"] = (
            test =>
            {
                Clipboard.Text = new string('a', 1_000_000);
                test.Type("key V control");
            },
            new string('a', 2000),
            new string('a', 2000)),

        ["of several validators the last one decides, and a null character is not inserted"] = (
            test =>
            {
                test.field.Validator += (_, _, _) => 'z';
                test.field.Validator += (text, at, character) => char.IsDigit(character) ? '\0' : at == 0 ? char.ToUpperInvariant(character) : character;
                test.Type("type a1b2c | key Home, type d");
            },
            "Abc, DAbc",
            "DAbc"),

        ["a listener may put the text right without end"] = (
            test =>
            {
                test.field.Changed.Add(text => test.field.Text = text + "!");
                test.Type("type a");
            },
            "a, a!",
            "a!!"),

        ["Enter ends the edit once, unless it is held from before, and the text remains"] = (test => test.Type("type a | key Enter held | key Enter | type b"), "a, finished a, entered a", "a"),

        ["what cannot be seen is not typed, but for what joins emoji"] = (
            test => test.Type("type \u202Ee\u200Bx\uFEFFe\uE000 | type 👩\u200D🚀♪é"), "exe, exe👩\u200D🚀♪é", "exe👩\u200D🚀♪é"),

        ["a field that was only offered leaves Escape to others until something is typed"] = (
            test =>
            {
                foreach (var typed in (string[])["", "type a, "])
                {
                    test.field.Offer();
                    test.screen.Play($"{typed}key Escape");
                    test.screen.Say($"Escape {(test.screen.Stage.Service<Keyboard>().WasPressed(Key.Escape) ? "goes on" : "is used up")}");
                }
            },
            "finished , Escape goes on, a, finished a, Escape is used up",
            "a"),

        ["Enter is a line of its own where there are several"] = (
            test =>
            {
                test.field.IsMultiLine = true;
                test.Type("type a | key Enter | type b | key Up, type c | key Escape");
            },
            "a, a\n, a\nb, ac\nb, finished ac\nb",
            "ac\nb"),

        ["but sends a message, in which Shift begins one"] = (
            test =>
            {
                (test.field.IsMultiLine, test.field.EndsByEnter) = (true, true);
                test.Type("type a | key Enter shift | type b | key Enter");
            },
            "a, a\n, a\nb, finished a\nb, entered a\nb",
            "a\nb"),

        ["the edit has ended before the click that takes the focus"] = (
            test =>
            {
                test.Type("type a");
                test.screen.Play("down 0 200 | up 0 200");
            },
            "a, finished a, click a",
            "a"),

        ["what is composed shows at once, and counts when it is finished or left"] = (
            test =>
            {
                test.Type("type ab | key Left, compose にほ");
                Assert.Equal("aにほb", test.field.Label.Text);
                test.screen.Play("key Enter, compose , type 日本 | compose ご, down 0 200, up 0 200");
            },
            "ab, a日本b, a日本ごb, finished a日本ごb, click a日本ごb",
            "a日本ごb"),

        ["hiding the field ends the edit"] = (
            test =>
            {
                test.Type("type a");
                test.field.SceneObject.SetActive(false);
                test.screen.Play("type b");
            },
            "a, finished a",
            "a"),

        ["a field that cannot be used takes nothing"] = (
            test =>
            {
                test.field.Interactable = false;
                test.Type("type a");
                test.field.Focus();
                test.Type("type a");
            },
            "",
            ""),

        ["code starts typing with the whole text selected"] = (
            test =>
            {
                test.field.Text = "old";
                test.field.Focus();
                test.screen.Play("type new");
            },
            "old, new",
            "new"),
    };

    private readonly ControlScreen screen = new();
    private readonly InputField field;

    public InputFieldTests()
    {
        var made = screen.Make("Field", width: 200);
        made.AddComponent<TouchArea>();
        screen.Make("Hint", made).AddComponent<Label>().Text = "Name";
        screen.Make("Text", made, width: 180).AddComponent<Label>();
        field = made.AddComponent<InputField>();
        field.Changed.Add(screen.Say);
        field.Finished.Add(text => screen.Say($"finished {text}"));
        field.Entered.Add(() => screen.Say($"entered {field.Text}"));
        var other = screen.Make("Button", y: 200);
        other.AddComponent<TouchArea>();
        other.AddComponent<Button>().Clicked.Add(() => screen.Say($"click {field.Text}"));
    }

    public static TheoryData<string> Names => [.. cases.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void Typing(string name)
    {
        cases[name].Play(this);
        Assert.Equal(cases[name].Heard, screen.Heard);
        Assert.Equal(cases[name].Text, field.Text);
        Assert.Equal(cases[name].Text, field.Label.Text);
        Assert.Equal(cases[name].Text.Length == 0, field.Placeholder.Enabled);
    }

    [Fact]
    public void AFieldThatIsGoneLeavesTheKeyboardToTheNext()
    {
        var next = field.SceneObject.Copy(screen.Canvas).GetComponent<InputField>()!;
        field.Focus();
        field.SceneObject.Destroy();
        next.Focus();
        screen.Play("type a | type b");
        Assert.Equal("ab", next.Text);
    }

    /// <summary>A text that is longer than the field moves so that the caret is seen, and a drag in it selects.</summary>
    [Fact]
    public void TheCaretStaysInSight()
    {
        var label = field.Label;
        Type($"type {new string('m', 40)}");
        Assert.InRange(CaretPlace(40), 80, 91);
        screen.Play("key Home");
        Assert.InRange(CaretPlace(0), -91, -80);
        screen.Play("down -80 0 | move -40 0 | move 80 0, up 80 0 | type x");
        Assert.InRange(field.Text.Length, 20, 38);
        screen.Play("key Enter");
        Assert.Equal(Vector2.Zero, label.Transform.AnchoredPosition);

        float CaretPlace(int index) => label.CaretAt(index).Center.X + label.Transform.AnchoredPosition.X;
    }

    private void Type(string script) => screen.Play($"down 0 0 | up 0 0 | key End | {script}");
}
