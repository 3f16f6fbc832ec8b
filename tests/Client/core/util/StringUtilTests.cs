/*
 * Checks the text helpers of StringUtil with plain inputs and outputs, and the Transform
 * extensions that pass an event up the hierarchy with a small tree of scene objects.
 */
using System.Globalization;
using Brannock.Extensions;
using Brannock.Utility;
using Engine;
using Xunit;

namespace Client.Tests;

public class StringUtilTests
{
    [Theory]
    [InlineData("http://host", "path", false, "http://host/path")]
    [InlineData("http://host/", "path", false, "http://host/path")]
    [InlineData("http://host", "/path", true, "http://host/path/")]
    [InlineData("http://host/", "//path/", true, "http://host/path/")]
    [InlineData("", "path", false, "/path")]
    public void AddressesAreJoinedByOneSlash(string start, string end, bool endSeparator, string expected)
        => Assert.Equal(expected, StringUtil.Combine(start, end, "/", endSeparator));

    /// <summary>
    /// Units step by 1024: 1536 / 1024 is 1.5 KB. TB is the largest, so 3 * 1024 TB stay 3072 TB.
    /// </summary>
    [Theory]
    [InlineData(0, "0 B")]
    [InlineData(1023, "1023 B")]
    [InlineData(1536, "1.5 KB")]
    [InlineData(1234567, "1.18 MB")]
    [InlineData(3 * 1125899906842624d, "3072 TB")]
    public void SizesAreShownInTheirUnit(double size, string expected)
    {
        var culture = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        Assert.Equal(expected, StringUtil.FileSizeToString(size));
        CultureInfo.CurrentCulture = culture;
    }

    /// <summary>
    /// The count is the longest run that may remain, and 0 removes line feeds altogether. A
    /// carriage return breaks a run, so "\r\n\n" is left alone with a count of 2.
    /// </summary>
    [Theory]
    [InlineData("a\n\n\nb\n", 1, "a\nb\n")]
    [InlineData("a\n\n\n\nb\r\n\n", 2, "a\n\nb\r\n\n")]
    [InlineData("a\n\nb", 0, "ab")]
    public void LongRunsOfLineFeedsAreCut(string text, int count, string expected) => Assert.Equal(expected, StringUtil.TrimNewline(text, count));

    [Fact]
    public void AnEventGoesToWhoeverHandlesItAbove()
    {
        _ = new Stage();
        var top = new SceneObject("Top");
        var outer = top.AddComponent<Handler>();
        var inner = new SceneObject("List", top).AddComponent<Handler>();
        // Rows has no handler of its own, so the search has to climb past it to reach List.
        var row = new SceneObject("Row", new SceneObject("Rows", inner.SceneObject));
        row.AddComponent<Handler>();

        var heard = new List<Handler>();
        // Only the nearest handler above is called. Row's own is passed over, as the search starts
        // at the parent.
        row.Transform.ParentEventSystem<IPointerClickHandler>(handler => heard.Add((Handler)handler));
        Assert.Equal([inner], heard);
        heard.Clear();
        // Calls each handler above, nearest first.
        row.Transform.AllParentEventSystem<IPointerClickHandler>(handler => heard.Add((Handler)handler));
        Assert.Equal([inner, outer], heard);
    }

    private sealed class Handler : Component, IPointerClickHandler
    {
        /// <summary>
        /// Empty because the action given to the extension records the handler.
        /// </summary>
        public void PointerClick(PointerEvent pointer)
        {
        }
    }
}
