using Xunit;

namespace Client.Tests;

/// <summary>Within a frame of a journey no time passes, so none of them sees a ranking's rows being spread over frames.</summary>
public sealed class TimeSlicesTests
{
    [Fact]
    public void AFrameTakesRowsUntilItsShareOfTimeIsSpentAndAtLeastOne()
    {
        using var stage = new SteppedStage();
        var frames = new List<int> { 0 };
        var slices = TimeSlices.Each([4, 4, 4, 30, 30, 1, 1], milliseconds =>
        {
            stage.Time.Advance(TimeSpan.FromMilliseconds(milliseconds));
            frames[^1]++;
        });

        while (slices.MoveNext())
            frames.Add(0);

        Assert.Equal([3, 1, 1, 2], frames);
    }
}
