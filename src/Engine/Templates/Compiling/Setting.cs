using System.Xml.Linq;

namespace Engine;

/// <summary>A value as its author wrote it, and where.</summary>
internal readonly record struct Setting(string Text, XObject Source)
{
    public Setting(XAttribute attribute)
        : this(attribute.Value, attribute)
    {
    }
}
