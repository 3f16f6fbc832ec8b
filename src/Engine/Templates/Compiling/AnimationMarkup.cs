using System.Xml.Linq;

namespace Engine;

/// <summary>
/// The form in which animations are written: <c>state</c>, <c>move</c>, <c>key</c>, <c>call</c> and <c>go</c>, in a <c>layer</c> where there are several.
/// A <c>move</c> with <c>from</c> and <c>to</c> needs no keys.
/// </summary>
internal static class AnimationMarkup
{
    private static readonly Dictionary<string, string> lists = new()
    {
        ["layer"] = "layers",
        ["state"] = "states",
        ["move"] = "tracks",
        ["key"] = "keys",
        ["call"] = "calls",
        ["go"] = "transitions",
    };

    /// <summary>Turns the element, in its place, into the data that it stands for.</summary>
    public static void ToData(XElement animation)
    {
        if (!animation.Elements("layer").Any())
            AddLayer(animation);
        foreach (var element in animation.Descendants().ToList())
        {
            if (element.Name.LocalName == "move" && element.Attribute("to") is not null)
                AddKeys(element);
            if (!lists.TryGetValue(element.Name.LocalName, out var list))
                continue;
            element.Name = "item";
            element.SetAttributeValue("in", list);
        }

        animation.Name = "data";
        animation.SetAttributeValue("type", nameof(AnimationAsset));
    }

    private static void AddLayer(XElement animation)
    {
        var content = animation.Elements().ToList();
        content.Remove();
        var layer = new XElement("layer", content);
        Hand(animation, "default", layer, "default");
        animation.Add(layer);
    }

    /// <summary>From one value to another, beginning at a time of the state and taking some seconds.</summary>
    private static void AddKeys(XElement move)
    {
        var first = new XElement("item", new XAttribute("in", "keys"));
        var last = new XElement("item", new XAttribute("in", "keys"));
        var start = (double?)move.Attribute("start") ?? 0;
        var end = start + ((double?)move.Attribute("seconds") ?? 0);
        first.SetAttributeValue("time", start);
        last.SetAttributeValue("time", end);
        Hand(move, "from", first, "value");
        Hand(move, "to", last, "value");
        Hand(move, "ease", last, "ease");
        move.Attribute("start")?.Remove();
        move.Attribute("seconds")?.Remove();
        move.Add(first, last);
    }

    private static void Hand(XElement from, string name, XElement to, string newName)
    {
        if (from.Attribute(name) is not { } attribute)
            return;
        attribute.Remove();
        to.SetAttributeValue(newName, attribute.Value);
    }
}
