using System.Xml.Linq;

namespace Engine;

/// <summary>A named thing that a source file defines: a template, a part, a style, a colour …</summary>
/// <param name="Element">Where it stands.</param>
/// <param name="Name">Its name; templates, parts and the others are named apart.</param>
/// <param name="Folder">The folder in and below which it is known, "" for the outermost; null for what the engine itself brings.</param>
internal sealed record Definition(XElement Element, string Name, string? Folder)
{
    public string Kind => Element.Name.LocalName;

    /// <summary>Whether it becomes a template that can be loaded; the rest only serves other sources.</summary>
    public bool IsLoadable => Kind is "template" or "scene" or "data";

    /// <summary>How near it stands to a folder that uses it; below 0 where it is not known there.</summary>
    public int NearnessTo(string? user)
    {
        if (Folder is null)
            return 0;
        if (IsLoadable || Folder.Length == 0)
            return 1;
        return user is not null && (user == Folder || user.StartsWith(Folder + "/", StringComparison.Ordinal)) ? 1 + Folder.Length : -1;
    }
}
