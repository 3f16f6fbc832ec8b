using System.Text;
using AngleSharp.Dom;
using AngleSharp.Html.Parser;

namespace Engine;

/// <summary>Reads a web page down to what a list of rows can show: its words, pictures and links, in their order.</summary>
public sealed class PageReader
{
    private static readonly HashSet<string> unseen = ["head", "script", "style", "noscript", "template", "svg", "select", "textarea"];

    /// <summary>What stands within a line of text; all else begins a row of its own.</summary>
    private static readonly HashSet<string> inline =
    [
        "a", "abbr", "b", "bdi", "big", "cite", "code", "del", "dfn", "em", "font", "i", "ins", "kbd", "label", "mark", "q", "rp", "rt", "ruby", "s",
        "small", "span", "strong", "sub", "sup", "td", "th", "time", "u", "var", "wbr",
    ];

    private readonly Uri address;
    private readonly List<PageBlock> blocks = [];
    private readonly List<PageBlock> links = [];
    private readonly StringBuilder row = new();

    private PageReader(Uri address)
    {
        this.address = address;
    }

    /// <param name="html">The page.</param>
    /// <param name="address">Where it came from; relative addresses start there.</param>
    public static Page Read(string html, Uri address)
    {
        var document = new HtmlParser().ParseDocument(html);
        var reader = new PageReader(address);
        if (document.Body is { } body)
            reader.ReadRow(body, PageBlockKind.Paragraph);
        return new Page(document.Title ?? "", reader.blocks);
    }

    private static PageBlockKind KindOf(IElement element, PageBlockKind outer) => element.LocalName switch
    {
        "h1" => PageBlockKind.Heading,
        "h2" or "h3" or "h4" or "h5" or "h6" => PageBlockKind.SmallHeading,
        "li" => PageBlockKind.ListItem,
        _ => outer,
    };

    private void ReadRow(IElement element, PageBlockKind kind)
    {
        EndRow(kind);
        ReadChildren(element, kind);
        EndRow(kind);
    }

    private void ReadChildren(IElement element, PageBlockKind kind)
    {
        foreach (var node in element.ChildNodes)
        {
            if (node is IText text)
                Write(row, text.Data);
            else if (node is IElement child && !unseen.Contains(child.LocalName))
                Read(child, kind);
        }
    }

    private void Read(IElement element, PageBlockKind kind)
    {
        if (element.LocalName == "br")
        {
            row.Append('\n');
        }
        else if (element.LocalName == "img")
        {
            EndRow(kind);
            if (Resolve(element.GetAttribute("src")) is { } source)
                blocks.Add(new PageBlock(PageBlockKind.Picture, element.GetAttribute("alt") ?? "", source));
        }
        else if (!inline.Contains(element.LocalName))
        {
            // The text before it belongs to the row around it.
            EndRow(kind);
            ReadRow(element, KindOf(element, kind));
        }
        else
        {
            if (element.LocalName == "a" && Resolve(element.GetAttribute("href")) is { } target)
                links.Add(new PageBlock(PageBlockKind.Link, TextOf(element, target), target));
            ReadChildren(element, kind);
            if (element.LocalName is "td" or "th")
                Write(row, " ");
        }
    }

    /// <summary>A row that is nothing but a link becomes one; other links follow their row.</summary>
    private void EndRow(PageBlockKind kind)
    {
        var text = row.ToString().Trim();
        row.Clear();
        if (text.Length > 0 && (links.Count != 1 || links[0].Text != text))
            blocks.Add(new PageBlock(kind, text));
        blocks.AddRange(links);
        links.Clear();
    }

    private static string TextOf(IElement link, Uri target)
    {
        var text = new StringBuilder();
        Write(text, link.TextContent);
        if (text.Length == 0)
            text.Append(link.QuerySelector("img")?.GetAttribute("alt"));
        return text.Length > 0 ? text.ToString().Trim() : target.Host;
    }

    /// <summary>Takes over a text; blanks and line ends of the source count as one blank.</summary>
    private static void Write(StringBuilder into, string text)
    {
        foreach (var letter in text)
        {
            if (letter is not (' ' or '\t' or '\r' or '\n'))
                into.Append(letter);
            else if (into.Length > 0 && into[^1] is not (' ' or '\n'))
                into.Append(' ');
        }
    }

    private Uri? Resolve(string? target) => target is not null && Uri.TryCreate(address, target, out var found) && found.Scheme != "javascript" ? found : null;
}
