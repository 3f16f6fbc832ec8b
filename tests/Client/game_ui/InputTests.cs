/*
 * Plays touches and keys against the number pad and the long tap, and reads back what they tell
 * their listeners. The pad tests compare its boxes, its OK button and its events after a row of
 * keys. The long-tap tests hold a finger on a prepared field, look at the effect early in the hold
 * and at the result after it. The TestEngine is made first, in the constructor.
 */
using Engine;
using Game.UI;
using Xunit;

namespace Client.Tests;

/// <summary>What the player enters or holds.</summary>
public sealed class InputTests : IDisposable
{
    private readonly GameScreen game = new();

    public InputTests()
    {
        game.Make("TestEngine");
    }

    public void Dispose() => game.Dispose();

    /// <summary>Keys are digits; "b" takes the last one back, "c" all, "k" is the OK key and "x" closes.</summary>
    [Theory]
    [InlineData("12345k", "12345_ .")]
    [InlineData("123456k", "123456 ! OK 123456")]
    [InlineData("1234567", "123456 !")]
    [InlineData("123456b", "12345_ .")]
    [InlineData("123456bb9", "12349_ .")]
    [InlineData("bbb1", "1_____ .")]
    [InlineData("12345c6", "6_____ .")]
    [InlineData("123456c7k", "7_____ .")]
    [InlineData("0x", "0_____ . closed")]
    public void ACodeIsCompleteWhenEveryBoxHasADigit(string keys, string seen)
    {
        var pad = game.Make("CodePad").GetComponentBelow<NumberInputUI>()!;
        var heard = "";
        pad.EditEndEvent += texts => heard += " OK " + string.Concat(texts);
        pad.OnCloseClickEvent += () => heard += " closed";
        game.Run();
        foreach (var key in keys)
        {
            // Digit keys are found by their Number, not by their place; Single fails the test if
            // two keys share one.
            game.Click(key switch
            {
                'b' => pad.BackButton!.SceneObject,
                'c' => pad.CancelButton!.SceneObject,
                'k' => pad.OkButton!.SceneObject,
                'x' => pad.CloseButton!.SceneObject,
                _ => pad.InputComponents.Single(input => input.Number == key - '0').SceneObject,
            });
        }

        var boxes = pad.NumberDisplayController.GetResult();
        Assert.Equal(seen, string.Concat(boxes.Select(text => text.Length == 0 ? "_" : text)) + (pad.OkButton!.IsInteractable ? " !" : " .") + heard);
    }

    [Fact]
    public void A_code_can_be_typed_also_after_clicks_on_a_key_and_beside_them()
    {
        var (system, isOpen) = (TextInput.System, false);
        // TextInput.System is static, so it is replaced here only to see it open and close, and is
        // put back at the end.
        TextInput.System = (_ => isOpen = true, () => isOpen = false);
        var pad = game.Make("CodePad").GetComponentBelow<NumberInputUI>()!;
        game.Run();
        game.Click(pad.InputComponents[0].SceneObject);
        game.Play("down 0 600 | up 0 600");
        // The clicked key gave 1. Of this text the x is dropped and the wide ３ counts as 3, so the
        // boxes hold 1234 until Backspace takes the 4.
        Stage.Current.Service<InputQueue>().Post(new InputEvent(InputKind.Text, Text: "2x３4"));
        game.Press(Key.Backspace);
        Assert.Equal(("123", true), (string.Concat(pad.NumberDisplayController.GetResult()), isOpen));
        // Destroying the pad has to close the system's text input too.
        pad.SceneObject.Destroy();
        game.Run();
        Assert.False(isOpen);
        TextInput.System = system;
    }

    [Fact]
    public void KeysAreNumberedFromTheStartAndRoundTheEnd()
    {
        var pad = game.Make("FourKeys").GetComponentBelow<NumberInputUI>()!;
        game.Run();
        // Numbers rise by one from key to key and go on with 0 after the last, here 3.
        Assert.Equal([3, 0, 1, 2], pad.InputComponents.Select(key => key.Number));
    }

    /// <summary>From left to right: a card under a frame, a card, something else over a card.</summary>
    [Theory]
    [InlineData("down -200 0 | wait 1.1 | up -200 0", "Framed")]
    [InlineData("down 0 0 | wait 1.1 | up 0 0", "Plain")]
    [InlineData("down 0 0 | wait 0.5 | up 0 0 | wait 1", "")]
    [InlineData("down 200 0 | wait 1.1 | up 200 0", "")]
    [InlineData("down 0 400 | wait 1.1 | up 0 400", "")]
    public void HoldingSomethingTellsWhatItIs(string hand, string expected)
    {
        var (longTap, effect) = MakeField();
        var held = "";
        longTap.AddEventListener(result => held += result.Hit.Object.Name);
        // The hand is split after its first step, so that the effect can be looked at 0.3 seconds
        // into the hold. That wait adds to the one in the row: 0.5 becomes 0.8 seconds, still too
        // short for a long tap.
        game.Play(hand.Split(" | ")[0] + " | wait 0.3");
        var wasShown = effect.ActiveSelf;
        game.Play(string.Join(" | ", hand.Split(" | ")[1..]));
        Assert.Equal(expected, held);
        // The short hold is the one row that shows the effect without a result, hence the search
        // for "0.5".
        Assert.Equal(expected.Length > 0 || hand.Contains("0.5"), wasShown);
        game.Run(0.5);
        Assert.False(effect.ActiveSelf);
    }

    [Fact]
    public void AFurtherCheckMayRefuse()
    {
        var (longTap, effect) = MakeField();
        longTap.AddEventListener(_ => Assert.Fail("It was refused"));
        // There is a card at this spot, so Hits is not empty and the check refuses. The effect
        // must then stay hidden from the start, not just the result.
        longTap.CustomChekerCallback = result => result.Hits.Count == 0;
        game.Play("down 0 0 | wait 0.3");
        Assert.False(effect.ActiveSelf);
        game.Play("wait 1 | up 0 0");
    }

    private (GameLongTap LongTap, SceneObject Effect) MakeField()
    {
        var field = game.Make("HeldThings");
        game.Run();
        return (field.GetComponentBelow<GameLongTap>()!, field.GetComponentBelow<GameLongTapEffect>(true)!.SceneObject);
    }
}
