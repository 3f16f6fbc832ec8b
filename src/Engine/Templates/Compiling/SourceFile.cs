/*
 * Leads from any XML object of a loaded document back to its file and line, through the SourceFile
 * annotation that TemplateLibrary puts on the document.
 */
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>Where the parts of a source file stand.</summary>
internal sealed record SourceFile(string Path, string? Folder)
{
    public static SourceFile Of(XObject source) => source.Document!.Annotation<SourceFile>()!;

    public static int LineOf(XObject source) => source is IXmlLineInfo info && info.HasLineInfo() ? info.LineNumber : 0;

    public static string PlaceOf(XObject source) => $"{Of(source).Path}({LineOf(source)})";
}
