using System.Globalization;
using Desktop.Driving;
using Engine;

namespace Desktop.Pacing;

/// <summary>Moves the stepped time of a game that shares it with others, as far as <see cref="SharedPace"/> says through standard input.</summary>
internal sealed class ToldPace(Stage stage, SteppedTime time, Driver driver, int speed)
{
    public void Next()
    {
        var line = Console.In.ReadLine();
        switch (line?.Split(' '))
        {
            case null:
                stage.Quit();
                break;
            case [Wire.Tick, var ticks]:
                time.Advance(TimeSpan.FromTicks(long.Parse(ticks, CultureInfo.InvariantCulture)));
                stage.Frame(driver.IsPosing || (!driver.IsInAHurry && (stage.Clock.FrameCount + 1) % speed == 0));
                Report();
                break;
            case [Wire.Settle]:
                Report();
                break;
            default:
                driver.Post(line);
                break;
        }
    }

    private static void Report()
    {
        var work = Work.Own;
        Driver.Tell(Wire.Work, $"{work.Jobs} {work.Sent} {work.Received}");
    }
}
