using Xunit;

namespace Engine.Tests;

/// <summary>A drop-down with three options, 50 high each, and a button behind its opened list.</summary>
public class DropDownTests
{
    private static readonly Dictionary<string, (string Play, string Heard, string Caption)> cases = new()
    {
        ["the second option"] = ("down 0 0, up 0 0 | down 0 -100, up 0 -100", "1", "two"),
        ["the present option"] = ("down 0 0, up 0 0 | down 0 -50, up 0 -50", "", "one"),
        ["a click elsewhere only closes"] = ("down 0 0, up 0 0 | down 0 -300, up 0 -300", "", "one"),
        ["a click where a drag has uncovered the list opens no second one"] = (
            "down 0 0, up 0 0 | down 0 -50 | move 0 -90 | move 0 -130, up 0 -130, down 0 -30, up 0 -30 | wait 1 | down 0 -300, up 0 -300", "", "one"),
        ["Escape only closes"] = ("down 0 0, up 0 0 | key Escape", "", "one"),
        ["closed, the button is within reach and Escape free"] = ("down 0 0, up 0 0 | key Escape | key Escape, down 0 -300, up 0 -300", "button, escape", "one"),
    };

    private readonly ControlScreen screen = new();
    private readonly DropDown dropDown;

    public DropDownTests()
    {
        var behind = screen.Make("Behind", y: -300, height: 400);
        behind.AddComponent<TouchArea>();
        behind.AddComponent<Button>().Clicked.Add(() => screen.Say("button"));
        screen.Make("Escape").AddComponent<EscapeListener>().Screen = screen;

        var made = screen.Make("Drop-down");
        made.AddComponent<TouchArea>();
        screen.Make("Caption", made).AddComponent<Label>();
        screen.Make("Arrow", made);
        var list = screen.Make("List", made, y: -25, height: 400);
        list.Transform.Pivot = new(0.5f, 1);
        list.AddComponent<TouchArea>();
        var viewport = screen.Make("Viewport", list);
        viewport.Transform.AnchorMin = default;
        viewport.Transform.AnchorMax = new(1);
        viewport.Transform.SizeDelta = default;
        var content = screen.Make("Content", viewport);
        content.Transform.Pivot = content.Transform.AnchorMin = content.Transform.AnchorMax = new(0.5f, 1);
        content.AddComponent<VerticalGroup>();
        content.AddComponent<SizeFitter>().Vertical = FitMode.Preferred;
        var item = screen.Make("Item", content);
        item.AddComponent<TouchArea>();
        screen.Make("Back", item).AddComponent<Picture>();
        screen.Make("Mark", item).AddComponent<Picture>();
        screen.Make("Name", item).AddComponent<Label>();
        item.AddComponent<Toggle>();
        list.AddComponent<ScrollView>();
        dropDown = made.AddComponent<DropDown>();
        dropDown.Options = ["one", "two", "three"];
        dropDown.Changed.Add(index => screen.Say($"{index}"));
    }

    public static TheoryData<string> Names => [.. cases.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void AClickOpensTheListAndChooses(string name)
    {
        screen.Play(cases[name].Play);
        Assert.Equal(cases[name].Heard, screen.Heard);
        Assert.Equal(cases[name].Caption, dropDown.Caption.Text);
        Assert.Equal(3, dropDown.SceneObject.Children.Count);
    }

    [Fact]
    public void CodeChoosesWithinTheOptions()
    {
        dropDown.Value = 7;
        dropDown.Value = 2;
        dropDown.Options = ["four", "five"];
        dropDown.Options = [];
        Assert.Equal("2, 1, 0", screen.Heard);
        Assert.Equal("", dropDown.Caption.Text);
    }

    [Fact]
    public void TheListOpensAboveWhereThereIsNoRoomBelow()
    {
        dropDown.Transform.AnchoredPosition = new(0, -600);
        screen.Play("down 0 -600, up 0 -600 | down 0 -550, up 0 -550");
        Assert.Equal("2", screen.Heard);
    }

    private sealed class EscapeListener : Component
    {
        public ControlScreen Screen { get; set; } = null!;

        protected internal override void OnUpdated()
        {
            if (Screen.Stage.Service<Keyboard>().WasPressed(Key.Escape))
                Screen.Say("escape");
        }
    }
}
