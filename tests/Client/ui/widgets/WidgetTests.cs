/*
 * Clicks, toggles and types on one set of widgets and checks what they report. The constructor
 * makes the engine, then the widgets, and runs a frame so that they have started before a test
 * touches them. Callbacks add words to heard; reading Heard joins and clears them, so each check
 * covers only what happened since the one before. ARectangleStaysWhereItsPivotMoves stands apart
 * and works on rectangles of its own.
 */
using System.Numerics;
using Brannock.Extensions;
using Brannock.UI;
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class WidgetTests : IDisposable
{
    private readonly GameScreen game = new();
    private readonly LogLines log = new();
    private readonly SceneObject widgets;
    private readonly ButtonBase button;
    private readonly List<string> heard = [];

    public WidgetTests()
    {
        Assert.Empty(GameTemplates.Errors);
        game.Make("TestEngine");
        widgets = game.Make("Widgets");
        button = Find<ButtonBase>("Press");
        game.Run();
    }

    /// <summary>What has been heard since the last look.</summary>
    private string Heard
    {
        // Reading empties the list, so a second look without a new event gives an empty text.
        // Store the value if it is needed twice.
        get
        {
            var all = string.Join(' ', heard);
            heard.Clear();
            return all;
        }
    }

    public void Dispose()
    {
        log.Dispose();
        game.Dispose();
    }

    [Fact]
    public void AClickRunsTheButtonsOwnCallbacksFirst()
    {
        button.SetClickCallback(() => heard.Add("listener"));
        button.SetGroupClickCallback(() => heard.Add("group1"), "key");
        button.SetGroupClickCallback(() => heard.Add("group2"), "key");
        button.SetButtonClickCallback(() => heard.Add("own"));
        // Last is a named function because RemoveClickCallback needs a delegate equal to this one;
        // a second lambda with the same body would not match.
        button.SetClickCallbackAction(Last);
        game.Click(button.SceneObject);
        // The button's own callback runs first although it was set fourth; the others keep the
        // order in which they were added.
        Assert.Equal("own listener group1 group2 last", Heard);
        button.RemoveClickCallback(Last);
        button.DoClick();
        Assert.Equal("own listener group1 group2", Heard);
        // With true, the own callback and the listener are dropped, but the group's callbacks stay
        // and now come before the new one.
        button.SetClickCallback(() => heard.Add("new"), true);
        button.DoClick();
        Assert.Equal("group1 group2 new", Heard);
        button.RemoveGroupCallback("key");
        // Null with true only clears. As the group is gone as well, a click is silent afterwards.
        button.SetClickCallback(null, true);
        button.DoClick();
        Assert.Equal("", Heard);

        void Last() => heard.Add("last");
    }

    [Fact]
    public void AllButtonsFollowOneMode()
    {
        var manager = UIManager.Instance!;
        manager.ChangeButtonMode(UIMode.Secandary);
        // The mode shuts the button without touching Enabled on the Button component, so code must
        // ask IsInteractable.
        Assert.Equal((true, false), (button.GetComponent<Button>()!.Enabled, button.IsInteractable));
        button.Enable(UIMode.Secandary);
        Assert.True(button.IsInteractable);
        // Without a mode, Disable leaves the current Secandary state alone; its effect shows once
        // the mode returns to Primary.
        button.Disable();
        Assert.True(button.IsInteractable);
        manager.ChangeButtonMode(UIMode.Primary);
        Assert.False(button.IsInteractable);
        // Passing true makes the button usable again in spite of the earlier Disable.
        manager.ChangeButtonMode(UIMode.Primary, true);
        Assert.True(button.IsInteractable);
        manager.ChangeButtonMode(UIMode.Secandary, false);
        // A button made after the change takes on the mode that is current when it starts.
        var later = game.Make("Widgets").Find("Press")!.GetComponent<ButtonBase>()!;
        game.Run();
        Assert.False(later.IsInteractable);
    }

    [Fact]
    public void AGroupTellsWhichToggleHasTurnedOn()
    {
        var group = Find<ToggleGroupBase>("Group");
        Assert.Equal([true, false, false], group.Toggles.Select(toggle => toggle.IsOn));
        group.OnActiveToggleChanged += toggle => heard.Add(toggle.Name);
        game.Click(widgets.Find("Three")!);
        Assert.Equal("Three", Heard);
        group.SetToggleOn(1, false);
        Assert.Equal("Two", Heard);
        // Toggle 1 is on already, yet with true the group reports it again.
        group.SetToggleOn(1, true);
        Assert.Equal("Two", Heard);
        // There are three toggles, so index 5 matches none and all of them end up off.
        group.SetToggleOn(5, true);
        Assert.Empty(group.ActiveToggles());
        group.AllDisable();
        game.Click(widgets.Find("One")!);
        Assert.Empty(group.ActiveToggles());
    }

    [Fact]
    public void ARowOfDotsGrowsAndShrinks()
    {
        var dots = Find<ToggleButtonGroup>("Dots");
        dots.Initialize(0, 0);
        Assert.Empty(Dots());
        dots.Initialize(5, 2);
        Assert.Equal([false, false, true, false, false], Dots());
        dots.OnRefresh(2);
        dots.SetOn(1, true, false);
        Assert.Equal([false, true], Dots());
        // After the refresh only the indexes 0 and 1 exist. A wrong index is logged, not thrown.
        dots.SetOn(4, true, false);
        Assert.EndsWith("[ToggleButtonGroup]: Indexが不正です. (index:4)", log.Take());

        IEnumerable<bool> Dots() => dots.GetComponentsBelow<TestDot>().Select(dot => dot.ToggleBase.IsOn);
    }

    [Fact]
    public void OtherWidgetsTellWhatThePlayerDoes()
    {
        var text = widgets.Find("Switch")!.Children[1].GetComponent<Label>()!;
        Assert.Equal("ON", text.Text);
        game.Click(widgets.Find("Switch")!);
        Assert.Equal("OFF", text.Text);

        var choice = Find<Rtx_DropDownBase>("Choice");
        choice.OnValueChangeEvent += heard.Add;
        // The flag decides whether listeners are told: the first call is silent, the second
        // reports "low".
        choice.SetValueByIndex(0, false);
        Assert.Equal("", Heard);
        choice.SetValueByIndex(0, true);
        choice.SetValueLast();
        Assert.Equal("low high", Heard);

        // The press puts the cursor into the field, which then refuses the letters.
        game.Play("down 0 -300, up 0 -300 | type a1b2");
        Assert.Equal("12", widgets.Find("Name")!.GetComponent<InputField>()!.Text);
    }

    [Fact]
    public void ARectangleStaysWhereItsPivotMoves()
    {
        var parent = new SceneObject("Parent");
        parent.Transform.IsRect = true;
        parent.Transform.SizeDelta = new Vector2(300, 200);
        var rect = new SceneObject("Child", parent).Transform;
        rect.IsRect = true;
        rect.SizeDelta = new Vector2(200, 100);
        rect.SetPivot(Vector2.Zero);
        // The rectangle is 200 by 100 around the parent's middle. With the pivot in its lower left
        // corner, the position becomes minus half the size, while the upper left corner stays at
        // (-100, 50).
        Assert.Equal((new Vector3(-100, -50, 0), new Vector2(-100, 50)), (rect.LocalPosition, rect.LeftTopPosition(Vector2.Zero)));

        rect.AnchorMin = Vector2.Zero;
        rect.AnchorMax = new Vector2(1, 0.5f);
        rect.SizeDelta = new Vector2(-20, 100);
        // Across, the anchors span the whole parent: 300 - 20 = 280. Upwards they span half of it,
        // and GetSize gives the 100 of SizeDelta alone.
        Assert.Equal(new Vector2(280, 100), rect.GetSize());
        var corner = rect.ToWorld(new Vector3(rect.Rect.Min, 0));
        rect.SetPivot(new Vector2(1, 0.5f));
        Assert.Equal(corner, rect.ToWorld(new Vector3(rect.Rect.Min, 0)));
        rect.SetSizeX(300);
        // A width of 300 equals what the anchors span, so nothing is left for SizeDelta.X; the
        // height is not touched.
        Assert.Equal(Vector2.UnitY * 100, rect.SizeDelta);
    }

    /// <summary>
    /// A wrong name fails here at once, since the lookup result is used directly. The type argument
    /// chooses the component on the object found.
    /// </summary>
    private T Find<T>(string name)
        where T : class
        => widgets.Find(name)!.GetComponent<T>()!;
}
