using System.Collections;
using System.Globalization;
using System.Numerics;
using Brannock.ScreenManagement;
using Engine;
using Game.Battle;
using Game.Instruction;

namespace Desktop.Driving;

/// <summary>Does as a lesson in a battle says, knowing nothing but the screen: taps its pages away, and taps where its arrow points.</summary>
internal sealed class Pupil(Func<string, IEnumerator> takePicture)
{
    private const string PageMark = "Scenario/NextMark";
    private const string ArrowName = "LessonArrow";
    private const double SecondsToWait = 60;
    private const int MostTaps = 100;

    /// <summary>Lets words and windows come to rest.</summary>
    private const double SecondsToSettle = 0.6;
    private const int StrayColumns = 8, StrayRows = 14;

    private bool strays, usesEnter;
    private string? film;
    private int count = int.MaxValue;

    private static bool IsLed => InstructionManager.Instance is { IsRun: true } lessons && lessons.FindStartTutorial(InstructionType.UIDisabled).Length > 0;

    /// <summary>The question that comes after the arrow's button, else the arrow, else the page.</summary>
    private static SceneObject? Wanted => Visible.Find("NoCardSetConfirmDailog/YesButton") ?? Visible.Find(ArrowName) ?? Visible.Find(PageMark);

    /// <summary>Ends when the lesson lets the player go, or after a number of taps.</summary>
    public IEnumerator Follow(string[] words)
    {
        Read(words);
        yield return Steps.Await(() => IsLed, () => "no lesson begins", SecondsToWait);
        for (var tap = 1; tap <= count; tap++)
        {
            Steps.FailFor(tap > MostTaps ? $"the taps on {Wanted} lead nowhere" : null);
            yield return Steps.Await(() => !IsLed || Wanted is not null, () => "the lesson asks for nothing, and does not end", SecondsToWait);
            yield return Wait.Seconds(film is null ? SecondsToSettle : 4 * SecondsToSettle);
            if (!IsLed)
                yield break;
            if (Wanted is not { } wanted)
                continue;
            if (film is not null)
                yield return takePicture($"{film}-{tap:00}.png");
            if (strays && wanted.Name == ArrowName)
                yield return Stray(wanted);
            yield return usesEnter ? PressEnter(wanted) : Gestures.Tap(Visible.AreaOf(wanted).Center);
        }
    }

    /// <summary>Turns pages and confirms by the key, which must do nothing where the lesson asks for anything else.</summary>
    private static IEnumerator PressEnter(SceneObject wanted)
    {
        var (place, before) = (Visible.AreaOf(wanted).Center, Describe());
        var confirms = wanted.Name != ArrowName
            || Stage.Current.Service<PointerSystem>().HitAll(place).Exists(hit => hit.Object.GetComponentAbove<BattleButtonController>() is not null);
        yield return Steps.PressKey("Enter");
        if (confirms)
            yield break;
        yield return Wait.Seconds(SecondsToSettle);
        Steps.FailFor(Describe() == before ? null : $"Enter has made \"{Describe()}\" of \"{before}\"");
        yield return Gestures.Tap(place);
    }

    /// <summary>Taps all over the window but on the arrow's control and on the way out, and fails if that does anything.</summary>
    private static IEnumerator Stray(SceneObject arrow)
    {
        var spared = new[] { arrow, Visible.Find("LessonSkipButton"), Visible.Find("LessonQuitButton") }.OfType<SceneObject>().Select(Visible.AreaOf).ToList();
        var before = Describe();
        for (var spot = 0; spot < StrayColumns * StrayRows; spot++)
        {
            var place = new Vector2((spot % StrayColumns + 0.5f) * Display.Current.Width / StrayColumns, (spot / StrayColumns + 0.5f) * Display.Current.Height / StrayRows);

            // A tile is a little larger than its frame.
            if (spared.Exists(area => Vector2.Distance(place, Vector2.Clamp(place, area.Min, area.Max)) < area.Height / 4))
                continue;
            yield return Gestures.Tap(place);
            Steps.FailFor(Describe() == before ? null : $"a tap at {place} has made \"{Describe()}\" of \"{before}\"");
        }
    }

    private static string Describe()
    {
        var battle = BattleManager.Instance!;
        var chosen = battle.BattleArea.PlayerAreaList.SelectMany(area => area.SquareList).Count(tile => tile.SelectState.Value == TileSelectState.Selected);
        return $"arrow at {Visible.CenterOf(ArrowName)}, {battle.Players.Self.SP.Value} SP, {chosen} tiles chosen, {battle.CurrentFlowState.Value}, "
            + $"hand open: {battle.BattleArea.MyArea.SlideWindows.IsShow}, dialog: {ScreenManager.Main?.DialogScreenManager?.ActiveScreen?.Name}";
    }

    private void Read(string[] words)
    {
        switch (words)
        {
            case []:
                break;
            case ["astray", .. var rest]:
                strays = true;
                Read(rest);
                break;
            case ["enter", .. var rest]:
                usesEnter = true;
                Read(rest);
                break;
            case ["film", var name, .. var rest]:
                film = name;
                Read(rest);
                break;
            case [var taps] when int.TryParse(taps, CultureInfo.InvariantCulture, out count):
                break;
            default:
                throw new FormatException("it takes [astray] [enter] [film NAME] [TAPS]");
        }
    }
}
