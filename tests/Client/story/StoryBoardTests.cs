/*
 * Checks two static calculations of StoryChapter with plain numbers, so no stage is needed.
 */
using Xunit;

namespace Client.Tests;

public sealed class StoryBoardTests
{
    /// <summary>
    /// The counts fit (offset - 6) * 160 / 320 rounded up: 9 gives 1.5, hence 2.
    /// </summary>
    [Theory]
    [InlineData(6, 0)]
    [InlineData(6.5f, 1)]
    [InlineData(8, 1)]
    [InlineData(9, 2)]
    public void TheBoardGrowsByWholePieces(float largestOffset, int pieces) => Assert.Equal(pieces, StoryChapter.CountAddedPieces(largestOffset, 6, 160, 320));

    /// <summary>
    /// The values fit (x - 500) / (boardWidth - 1000) held between 0 and 1; a board of 1000 leaves
    /// nothing to scroll and gives 0.
    /// </summary>
    [Theory]
    [InlineData(400, 2000, 0)]
    [InlineData(1000, 2000, 0.5f)]
    [InlineData(1600, 2000, 1)]
    [InlineData(900, 1000, 0)]
    public void AnEpisodeIsBroughtAsNearToTheMiddleAsTheBoardAllows(float x, float boardWidth, float position) =>
        Assert.Equal(position, StoryChapter.scrollNormalizedPositionX(x, boardWidth, 1000, 1000));
}
