/*
 * Checks how HTML is turned into rows, each compared as its kind, text and address, with bars
 * between the rows and no trailing blank where a row has no address.
 */
using Xunit;

namespace Engine.Tests;

public class PageReaderTests
{
    /// <summary>
    /// Relative links are resolved against this address: ../map.html leaves help and gives
    /// /en/2/map.html, while /go starts at the root.
    /// </summary>
    private static readonly Uri address = new("http://127.0.0.1:8080/en/2/help/index.html");

    /// <summary>
    /// A paragraph that is nothing but a link becomes the link alone; with text around them, the
    /// paragraph stays whole and its links follow as rows of their own.
    /// </summary>
    [Theory]
    [InlineData("<h1>Rules</h1><h2>A\n  turn</h2><p>Place, <b>open</b>,<br>fight.</p>", "Heading Rules|SmallHeading A turn|Paragraph Place, open,\nfight.")]
    [InlineData("loose<ul><li>one<li><p>two</p><ul><li>three</ul></ul>end", "Paragraph loose|ListItem one|ListItem two|ListItem three|Paragraph end")]
    [InlineData("<p><a href='../map.html?a=1'>The map</a></p>", "Link The map http://127.0.0.1:8080/en/2/map.html?a=1")]
    [InlineData("<p>See <a href='#top'>here</a> or <a href='https://example.org/'>there</a>.</p>",
        "Paragraph See here or there.|Link here http://127.0.0.1:8080/en/2/help/index.html#top|Link there https://example.org/")]
    [InlineData("<a href='/go'><img src='/b.png' alt='Banner'></a>", "Link Banner http://127.0.0.1:8080/go|Picture Banner http://127.0.0.1:8080/b.png")]
    [InlineData("<script>x()</script><style>p{}</style><p onclick='x()'><a href='javascript:x()'>safe</a></p><!-- no -->", "Paragraph safe")]
    [InlineData("<table><tr><td>HP</td><td>30</td></tr><tr><td>AT</td><td>5</td></tr></table>", "Paragraph HP 30|Paragraph AT 5")]
    [InlineData("", "")]
    [InlineData("<p>1 &lt; 2 &amp; <i>cut", "Paragraph 1 < 2 & cut")]
    public void APageBecomesRows(string html, string rows) =>
        Assert.Equal(rows, string.Join('|', PageReader.Read(html, address).Blocks.Select(block => $"{block.Kind} {block.Text} {block.Address}".TrimEnd())));
}
