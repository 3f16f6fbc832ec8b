using System.Numerics;
using Xunit;

namespace Engine.Tests;

public class ControlTests
{
    private static readonly Dictionary<string, (Action<Button> Prepare, string Heard, bool LooksDisabled)> switches = new()
    {
        ["as made"] = (_ => { }, "front", false),
        ["the component disabled"] = (button => button.Enabled = false, "behind", false),
        ["not interactable"] = (button => button.Interactable = false, "", true),
        ["its graphic takes no touches"] = (button => button.TargetGraphic!.TakesTouches = false, "behind", false),
        ["controls switched off above"] = (button => button.GetComponentAbove<OpacityGroup>()!.ControlsEnabled = false, "", true),
    };

    private static readonly Dictionary<string, (Action<ControlScreen, Toggle[]> Play, string Heard, string On)> toggling = new()
    {
        ["clicks move the light, and a click on the lit one is told but leaves it lit"] = (
            (screen, _) => screen.Play("down -100 0, up -100 0 | down 100 0, up 100 0 | wait 0.4 | down 100 0, up 100 0"), "a True, a clicked, a False, c True, c clicked, c clicked", "c"),
        ["code may switch all off; it hears only changes, and no clicks"] = (
            (_, toggles) =>
            {
                toggles[1].IsOn = true;
                toggles[1].IsOn = true;
                toggles[1].IsOn = false;
            },
            "b True, b False",
            ""),
        ["where it has no group, a click turns it off too, but no quick one takes back what the first has done"] = (
            (screen, toggles) =>
            {
                toggles[1].Group = null;
                screen.Play("down 0 0, up 0 0 | down 0 0, up 0 0 | wait 0.25 | down 0 0, up 0 0 | wait 0.25 | down 0 0, up 0 0");
                screen.Say("later");
                screen.Play("wait 0.4 | down 0 0, up 0 0");
            },
            "b True, b clicked, later, b False, b clicked",
            ""),
        ["hidden toggles belong to the group too"] = (
            (screen, toggles) =>
            {
                toggles[0].SceneObject.SetActive(false);
                toggles[0].IsOn = true;
                toggles[2].IsOn = true;
            },
            "a True, a False, c True",
            "c"),
        ["one that joins lit puts out the others; one that has left keeps its own counsel"] = (
            (_, toggles) =>
            {
                toggles[0].IsOn = true;
                toggles[1].Group = null;
                toggles[1].IsOn = true;
                toggles[1].Group = toggles[0].Group;
                toggles[2].Group = null;
                toggles[2].IsOn = true;
            },
            "a True, b True, a False, c True",
            "bc"),
    };

    private static readonly Dictionary<string, (Action<ControlScreen, Slider> Play, string Heard)> sliding = new()
    {
        ["a press on the track takes the handle along"] = ((screen, _) => screen.Play("down 50 0 | move 60 0, move 70 3 | up 70 3"), "7.5, 8, 8.5"),
        ["the handle is held where it is gripped"] = ((screen, _) => screen.Play("down -92 0 | move -72 0, up -72 0"), "1"),
        ["the track ends"] = ((screen, _) => screen.Play("down 50 0 | move 500 0 | move 600 0 | move -500 0, up -500 0"), "7.5, 10, 0"),
        ["code is held to the ends, and tells only changes"] = (
            (_, slider) =>
            {
                slider.Value = 12;
                slider.Value = 11;
                slider.Max = 5;
                slider.NormalizedValue = 0.5f;
            },
            "10, 5, 2.5"),
        ["whole numbers"] = (
            (screen, slider) =>
            {
                slider.WholeNumbers = true;
                screen.Play("down 4 0 | move 8 0 | move 12 0, up 12 0");
                slider.Value = 2.5f;
            },
            "5, 6, 3"),
        ["nothing moves what is not interactable"] = (
            (screen, slider) =>
            {
                slider.Interactable = false;
                screen.Play("down 50 0 | move 60 0, up 60 0");
            },
            ""),
    };

    private readonly ControlScreen screen = new();

    public static TheoryData<string> Switches => [.. switches.Keys];

    public static TheoryData<string> Toggling => [.. toggling.Keys];

    public static TheoryData<string> Sliding => [.. sliding.Keys];

    [Theory]
    [MemberData(nameof(Switches))]
    public void AButtonHasThreeSwitches(string name)
    {
        var behind = screen.Make("Behind", width: 300, height: 300);
        behind.AddComponent<OpacityGroup>();
        MakeButton(behind, "behind");
        var button = MakeButton(screen.Make("Front", behind), "front");
        switches[name].Prepare(button);
        screen.Play("down 0 0 | up 0 0");
        screen.Wait(0.2f);
        Assert.Equal(switches[name].Heard, screen.Heard);
        Assert.Equal(switches[name].LooksDisabled ? button.DisabledColor : button.NormalColor, button.TargetGraphic!.Tint);
    }

    [Fact]
    public void APressIsSeenAndGoesSoftly()
    {
        var button = MakeButton(screen.Make("Button"), "click");
        button.PressedScale = 0.9f;
        button.Transform.LocalScale = new Vector3(2);
        screen.Play("down 0 0 | wait 0.05");
        var halfway = button.Transform.LocalScale.X;
        Assert.InRange(halfway, 1.81f, 1.99f);
        screen.Play("wait 0.1");
        Assert.Equal(1.8f, button.Transform.LocalScale.X, 4);
        Assert.Equal(button.PressedColor, button.TargetGraphic!.Tint);
        screen.Play("up 0 0 | wait 0.2");
        Assert.Equal(2, button.Transform.LocalScale.X, 4);

        // Hidden in the middle of a press, it comes back as new.
        screen.Play("down 0 0 | wait 0.05");
        button.SceneObject.SetActive(false);
        button.SceneObject.SetActive(true);
        Assert.Equal(2, button.Transform.LocalScale.X, 4);
        Assert.Equal(Color.White, button.TargetGraphic.Tint);
    }

    [Theory]
    [MemberData(nameof(Toggling))]
    public void OneToggleOfAGroupIsOnAtMost(string name)
    {
        var group = screen.Make("Group").AddComponent<ToggleGroup>();
        var toggles = "abc".Select((letter, i) => MakeToggle(letter.ToString(), i * 100 - 100, group)).ToArray();
        toggling[name].Play(screen, toggles);
        Assert.Equal(toggling[name].Heard, screen.Heard);
        Assert.Equal(toggling[name].On, string.Concat(toggles.Where(toggle => toggle.IsOn).Select(toggle => toggle.Name)));
        Assert.All(toggles, toggle => Assert.Equal(toggle.IsOn, toggle.CheckMark!.Enabled));
    }

    [Theory]
    [MemberData(nameof(Sliding))]
    public void ASliderTellsEachNewValue(string name)
    {
        var slider = MakeSlider();
        sliding[name].Play(screen, slider);
        Assert.Equal(sliding[name].Heard, screen.Heard);
        Assert.Equal(slider.NormalizedValue, slider.Fill!.Transform.AnchorMax.X, 4);
    }

    /// <summary>What a template sets is there at once and tells nobody; the parts that it leaves open are found by their place.</summary>
    [Fact]
    public void CopiesComeReady()
    {
        var template = SceneObject.CreateTemplate("Slider");
        template.Transform.IsRect = true;
        template.Transform.SizeDelta = new Vector2(200, 20);
        foreach (var part in new[] { "Back", "Fill area", "Handle area" })
        {
            var area = SceneObject.CreateTemplatePart(part, template);
            area.Transform.IsRect = true;
            var inner = SceneObject.CreateTemplatePart(part + " part", area);
            inner.Transform.IsRect = true;
            inner.AddComponent<Picture>();
        }

        var written = template.AddComponent<Slider>();
        written.Value = 30;
        written.Max = 40;
        var slider = template.Copy(screen.Canvas).GetComponent<Slider>()!;
        Assert.Equal((30, "Fill area part", "Handle area part"), (slider.Value, slider.Fill!.Name, slider.Handle!.Name));
        Assert.Same(slider.Handle.GetComponent<Picture>(), slider.TargetGraphic);
        Assert.Equal(0.75f, slider.Handle.Transform.AnchorMin.X);
    }

    [Fact]
    public void The_second_half_of_a_double_click_does_not_press_what_lay_under_a_closed_dialog()
    {
        MakeButton(screen.Make("Under", width: 300, height: 300), "under");
        var dialog = screen.Make("Dialog");
        MakeButton(screen.Make("Close", dialog), "close").Clicked.Add(() =>
        {
            screen.Stage.Service<PointerSystem>().Leave(dialog);
            dialog.Destroy();
        });
        screen.Play("down 0 0, up 0 0, down 0 0, up 0 0 | wait 0.1 | down 0 0, up 0 0");
        Assert.Equal("close", screen.Heard);
        screen.Play("down 40 0, up 40 0 | down 0 0, up 0 0");
        Assert.Equal("under, under", screen.Heard);
    }

    [Fact]
    public void A_press_that_did_nothing_is_no_first_half_of_a_double_click()
    {
        MakeButton(screen.Make("Off"), "off").Interactable = false;
        screen.Play("down 0 0, up 0 0");
        MakeButton(screen.Make("Dialog"), "dialog");
        screen.Stage.Service<PointerSystem>().Cover();
        screen.Play("down 0 0, up 0 0");
        Assert.Equal("dialog", screen.Heard);
    }

    [Fact]
    public void Quick_clicks_that_go_on_reach_what_has_opened_over_a_choice()
    {
        MakeToggle("choice", 0, null);
        screen.Play("down 0 0, up 0 0 | wait 0.2 | down 0 0, up 0 0");
        MakeButton(screen.Make("Dialog", width: 300, height: 300), "dialog");
        screen.Stage.Service<PointerSystem>().Cover();
        screen.Play("wait 0.2 | down 0 0, up 0 0 | wait 0.2 | down 0 0, up 0 0");
        Assert.Equal("choice True, choice clicked, dialog", screen.Heard);
    }

    [Fact]
    public void Clicks_are_hasty_while_nobody_can_have_read_what_they_meet()
    {
        var pointer = screen.Stage.Service<PointerSystem>();
        MakeButton(screen.Make("Price"), "price").Clicked.Add(() =>
            MakeButton(screen.Make("Question", width: 300, height: 300), "question").Clicked.Add(() => screen.Say($"{pointer.Press!.IsHasty}")));
        screen.Play("wait 1 | down 0 0, up 0 0 | wait 0.4 | down 0 0, up 0 0 | wait 0.4 | down 0 0, up 0 0 | down 99 0, up 99 0 | wait 0.6 | down 99 0, up 99 0");
        Assert.Equal("price, question, True, question, True, question, False, question, False", screen.Heard);
    }

    [Fact]
    public void TheTemplatePartsWorkAsTheyStand()
    {
        var assets = new TemplateAssets(Path.Combine(AppContext.BaseDirectory, "Templates/Controls"));
        Assert.Empty(assets.Errors);
        var page = assets.Get<SceneObject>("ControlPage").Copy(screen.Canvas);
        Get<Toggle>("Sound").Changed.Add(isOn => screen.Say($"sound {isOn}"));
        Get<Slider>("Volume").Changed.Add(value => screen.Say($"volume {value:0}"));
        Get<InputField>("Player").Finished.Add(text => screen.Say($"player {text}"));
        Get<DropDown>("Language").Changed.Add(index => screen.Say($"language {index}"));
        Get<Button>("Second").Clicked.Add(() => screen.Say("second"));

        screen.Play("down -90 500, up -90 500 | down 0 400, move 88 400, up 88 400 | down 0 300, up 0 300, type me, down 0 200, up 0 200");
        screen.Play("wheel 0 50 -9 | wait 1 | down 0 -130, up 0 -130 | down 0 -200, up 0 -200 | wheel 0 -200 -9 | wait 1");
        Assert.Equal("sound False, volume 8, player me, language 7, second", screen.Heard);
        Assert.Equal(0, Get<ScrollView>("Rows").VerticalPosition, 3);

        T Get<T>(string name)
            where T : Component
            => page.Find(name)!.GetComponent<T>()!;
    }

    private Button MakeButton(SceneObject on, string says)
    {
        on.AddComponent<Picture>();
        var button = on.AddComponent<Button>();
        button.Clicked.Add(() => screen.Say(says));
        return button;
    }

    private Toggle MakeToggle(string name, float x, ToggleGroup? group)
    {
        var made = screen.Make(name, x: x);
        var back = screen.Make("Back", made);
        back.AddComponent<Picture>();
        screen.Make("Mark", back).AddComponent<Picture>();
        var toggle = made.AddComponent<Toggle>();
        toggle.Group = group;
        toggle.Changed.Add(isOn => screen.Say($"{name} {isOn}"));
        toggle.Clicked.Add(() => screen.Say($"{name} clicked"));
        return toggle;
    }

    private Slider MakeSlider()
    {
        var made = screen.Make("Slider", width: 200);
        made.AddComponent<TouchArea>();
        screen.Make("Back", made);
        screen.Make("Fill", screen.Make("Fill area", made, width: 200));
        screen.Make("Handle", screen.Make("Handle area", made, width: 200), width: 20).AddComponent<Picture>();
        var slider = made.AddComponent<Slider>();
        slider.Max = 10;
        slider.Changed.Add(value => screen.Say(FormattableString.Invariant($"{value:0.##}")));
        return slider;
    }
}
