/*
 * Turns the XML of a template, part or data object into a tree of nodes, or one set of values, for
 * later steps to convert. Building a definition first builds the part it rests on and then lays
 * its own element over the result through Apply, which passes attributes to Set and child elements
 * back to Build, so the two recurse into each other. The order of steps decides which value stays.
 * The list of open definitions is shared by these calls, and mistakes go to the error list while
 * building goes on.
 */
using System.Xml.Linq;

namespace Engine;

/// <summary>Puts the objects of a template together: from elements, the parts that they stand for, and styles; later ones override earlier ones.</summary>
internal sealed class NodeBuilder(TemplateLibrary library, ClassNames classes, ErrorList errors)
{
    /// <summary>Attributes of the object itself; all others belong to its components.</summary>
    private static readonly HashSet<string> own =
    [
        "name", "id", "fill", "tag", "layer", "active", "template",
        "at", "size", "width", "height", "pos", "inset", "pivot", "anchors", "scale", "angle", "rect",
    ];

    /// <summary>Attributes that say how an element is built up, and have been followed before the others.</summary>
    private static readonly HashSet<string> structure = ["id", "component", "style", "is", "may", "takes", "into", TemplateGroups.Attribute];

    /// <summary>
    /// Definitions being built right now, outermost first. Part and style lookups receive this
    /// list, and a failed part lookup uses it to tell a part that contains itself from a mistyped
    /// name.
    /// </summary>
    private readonly List<Definition> open = [];

    /// <summary>The root object of a template or part, with all that stands in it.</summary>
    public Node Build(Definition definition)
    {
        open.Add(definition);
        var element = definition.Element;
        // A definition with a folder and no "is" rests on the part "panel". One that the engine
        // brings has a null folder and starts from an empty object, which lets the chain of bases
        // come to an end.
        var basis = element.Attribute("is") is { } known ? FindPart(known.Value, known)
            : definition.Folder is null ? null
            : FindPart("panel", element);
        // The basis is built anew for each use, so what is laid over it here does not reach other
        // users of the same part.
        var node = basis is null ? new Node(element, null) : Build(basis);
        node.Source = element;
        node.PartName = definition.Name;
        Apply(node, element, node);
        // Closed only after its children are built: a use inside itself finds the definition still
        // open, while two uses side by side do not.
        open.Remove(definition);
        return node;
    }

    /// <summary>The object that an element stands for.</summary>
    /// <param name="element">The element.</param>
    /// <param name="parent">Where it goes.</param>
    /// <param name="root">The root of the template or part that the element is written in.</param>
    public Node Build(XElement element, Node? parent, Node? root)
    {
        var name = element.Name.LocalName;
        var part = FindPart(name, element);
        // An unknown name still yields a node, so the elements inside it are built and checked
        // too; the mark silences messages about its attributes.
        var node = part is null ? new Node(element, parent) { IsUnknown = true } : Build(part);
        // Replaces the part's own element by the one that uses it. ErrorList climbs from node to
        // parent by these sources to find the use that a mistake belongs to.
        node.Source = element;
        node.Parent = parent;
        parent?.Children.Add(node);
        // "name" goes before "id", and "id" before the element's own name; id="Slot[]" gives
        // "Slot".
        node.PartName = (element.Attribute("name") ?? element.Attribute("id"))?.Value.Replace("[]", "", StringComparison.Ordinal) ?? name;
        // Without a root the element is its own, and what "takes" says on it or below is recorded
        // on this node.
        Apply(node, element, root ?? node);
        return node;
    }

    /// <summary>The values of a data object.</summary>
    public ValueSet? BuildData(XElement element)
    {
        if (element.Attribute("type") is not { } type)
        {
            errors.Add(element, "<data> needs a type: the class of the object.");
            return null;
        }

        if (classes.Find(new Setting(type), typeof(object), errors) is not { } found)
            return null;
        var values = new ValueSet(found, element);
        // These attributes describe the data object itself and must not be looked up as members of
        // its class.
        FillRecord(values, element, "type", "name", TemplateGroups.Attribute);
        // A class with a fillable Name gets the object's name unless the element has already
        // filled that member. The "name" attribute must exist at this point.
        if (FillTable.Of(found).Find("Name") is { } name && !values.Has(name))
            values.Of(name).Text = new Setting(element.Attribute("name")!);
        return values;
    }

    private static string Describe(Node node) => $"<{node.Source.Name.LocalName}>";

    private Definition? FindPart(string name, XObject user)
    {
        if (library.Find("part", name, user, open) is { } found)
            return found;
        // Both cases come back from the lookup as null; only the open list shows which message
        // fits.
        errors.Add(user, open.Exists(definition => definition.Name == name)
            ? $"{name} contains itself."
            : $"There is no element or template {name}.{Hint.For(name, library.NamesOf("part", user))}");
        return null;
    }

    /// <summary>Adds what an element says to its object.</summary>
    private void Apply(Node node, XElement element, Node root)
    {
        // Components come first, because the attributes set below need members to land in.
        if (element.Attribute("component") is { } component)
            AddMainComponent(node, new Setting(component));
        // Names for which no class is found come back as null and are dropped by OfType.
        if (element.Attribute("may") is { } may)
            node.Optional.AddRange(Words(may.Value).Select(name => classes.Find(new Setting(name, may), typeof(Component), errors)).OfType<Type>());
        foreach (var add in element.Elements("add"))
            AddComponent(node, add);
        // Styles precede the element's own attributes, so a color written beside style="…" wins
        // over the style's color.
        if (element.Attribute("style") is { } style)
            ApplyStyles(node, new Setting(style), root);
        // Done before the attribute loop, so that a "name" on the same element is set afterwards
        // and survives.
        if (element.Attribute("id") is { } id)
            SetId(node, new Setting(id));
        // Must precede the attributes: with takes="color=TextColor" on the root, its own color
        // already goes to TextColor. What children take is recorded only in ApplyChildren, so it
        // affects later users and not this element's attributes.
        if (element.Attribute("takes") is { } takes)
            Take(node, takes, root);

        // On these elements "name" is the name of the definition; setting it would rename the
        // object.
        var definesName = element.Name.LocalName is "template" or "part" or "style";
        foreach (var attribute in element.Attributes())
        {
            var name = attribute.Name.LocalName;
            if (!structure.Contains(name) && !(definesName && name == "name"))
                Set(node, name, new Setting(attribute));
        }

        // Text between the tags is set after the attributes and so replaces text="…" on the same
        // element. The element serves as source, as no single attribute holds the text.
        if (TextOf(element) is { Length: > 0 } text)
            Set(node, "text", new Setting(text, element));
        ApplyChildren(node, element, root);
    }

    private void ApplyChildren(Node node, XElement element, Node root)
    {
        // Read once, before the children are built: a child that takes "content" here redirects
        // what users of the part put inside, not its own siblings.
        var content = node.Content;
        foreach (var child in element.Elements())
        {
            switch (child.Name.LocalName)
            {
                // Added by Apply already, since attributes may name members of these components.
                case "add":
                    continue;
                case "item":
                    AddItem(node.Components, child, Describe(node));
                    continue;
            }

            var parent = content;
            if (child.Attribute("into") is { } into)
            {
                // A wrong "into" costs a message only. The child still goes to the usual place, so
                // its own mistakes show as well.
                if (FindBelow(node, into.Value) is { } inner)
                    parent = inner.Content;
                else
                    errors.Add(into, $"{Describe(node)} holds no object {into.Value}.{Hint.For(into.Value, PartNames(node))}");
            }

            // The root is passed on unchanged, so that "takes" at any depth is recorded on the
            // root of the part.
            Build(child, parent, root);
        }
    }

    private void ApplyStyles(Node node, Setting names, Node root)
    {
        // Styles are applied in the order written: with style="plain big", big overrides plain.
        foreach (var name in Words(names.Text))
        {
            if (library.Find("style", name, names.Source, open) is { } style)
            {
                // Kept open during Apply, because the style's element may name styles and hold
                // elements of its own.
                open.Add(style);
                Apply(node, style.Element, root);
                open.Remove(style);
            }
            else
            {
                errors.Add(names.Source, $"There is no style {name}.{Hint.For(name, library.NamesOf("style", names.Source))}");
            }
        }
    }

    /// <summary>An id also renames the object, where nothing else on the same element names it.</summary>
    private static void SetId(Node node, Setting id)
    {
        // Node.Name prefers "name" to "id", so a name inherited from a part would otherwise hide
        // the new id.
        node.Own.Remove("name");
        node.Own["id"] = id;
    }

    /// <summary>
    /// Gives one attribute to the first target that fits. The object's own attributes go before
    /// members, so a component's member called size is reached only with the class in front, as in
    /// "Picture.size". The cases for id, style and component serve attributes that arrive through
    /// takers or dotted names, since Apply skips them on the element itself.
    /// </summary>
    private void Set(Node node, string name, Setting value)
    {
        // An attribute that is taken over no longer reaches this node. A taker may have takers
        // itself, so the value can pass through several nested parts.
        if (node.Takers.TryGetValue(name, out var takers))
            takers.ForEach(taker => Set(taker.Taker, taker.Name, value));
        else if (name.IndexOf('.') is > 0 and var dot)
            SetInside(node, name[..dot], name[(dot + 1)..], value);
        else if (name == "id")
            SetId(node, value);
        else if (name == "style")
            ApplyStyles(node, value, node);
        else if (name == "component")
            AddMainComponent(node, value);
        else if (own.Contains(name))
            SetOwn(node, name, value);
        else if (FindMember(node, name) is { } member)
            SetText(member, value);
        else
            AddUnknown(node, name, value);
    }

    /// <summary>What says the same in another way, in a part or style, no longer counts.</summary>
    private static void SetOwn(Node node, string name, Setting value)
    {
        // Placement prefers width and height to size, so older ones must go or they would win. On
        // one element the order counts: size after width drops the width, width after size
        // replaces only that half.
        if (name == "size")
        {
            node.Own.Remove("width");
            node.Own.Remove("height");
        }
        else if (name == "at")
        {
            // Placement ignores "at" when anchors are there, so inherited anchors must go for a
            // later "at" to work.
            node.Own.Remove("anchors");
        }

        node.Own[name] = value;
    }

    /// <summary>"Picture.color" means the component, "Settings.Mode" the record in a member, "Title.text" an object that the part holds.</summary>
    private void SetInside(Node node, string first, string rest, Setting value)
    {
        // Asking for a component or member can make an optional one join the node. Only the first
        // dot is split off: "Title.Picture.color" goes to Title, which then resolves
        // "Picture.color".
        if (node.Component(type => type.Name == first) is { } named)
            SetMember(named, rest, value);
        else if (FindMember(node, first) is { } member && FillTable.Of(member.Member.Type).IsRecord)
            SetMember(RecordOf(member, value.Source), rest, value);
        else if (FindBelow(node, first) is { } below)
            Set(below, rest, value);
        else
            errors.Add(value.Source, $"{Describe(node)} has no component, record or inner object {first}.{Hint.ForMember(first, ClassesOf(node), PartNames(node))}");
    }

    private void SetMember(ValueSet values, string path, Setting value)
    {
        // Follows the path one record at a time: "Settings.Mode" finds Settings, then sets Mode in
        // its record.
        var dot = path.IndexOf('.');
        var name = dot < 0 ? path : path[..dot];
        if (values.Find(name) is { } member)
        {
            if (dot < 0)
                SetText(member, value);
            else if (FillTable.Of(member.Member.Type).IsRecord)
                SetMember(RecordOf(member, value.Source), path[(dot + 1)..], value);
            else
                errors.Add(value.Source, $"{values.Type.Name}.{member.Member.Name} is no record.");
        }
        else if (path == "enabled" && values.Type.IsAssignableTo(typeof(Component)))
        {
            // Reached only if the class has no fillable member of that name, which would take
            // precedence.
            values.Enabled = value;
        }
        else
        {
            errors.Add(value.Source, $"{values.Type.Name} has no member {name} that can be filled.{Hint.ForMember(name, [values.Type])}");
        }
    }

    private static void SetText(MemberValue member, Setting value)
    {
        member.Text = value;
        // A text replaces the items that a part or style put into the list; items written later
        // are added again.
        member.Items.Clear();
    }

    /// <summary>
    /// The record is created on first use and then kept, so settings from a part and from its user
    /// meet in the same one.
    /// </summary>
    private static ValueSet RecordOf(MemberValue member, XObject source) => member.Record ??= new ValueSet(member.Member.Type, source);

    private static MemberValue? FindMember(Node node, string name)
    {
        // Searched from the end, so where two components share a member name, the one added last
        // gets the value.
        for (var i = node.Components.Count - 1; i >= 0; i--)
        {
            if (node.Components[i].Find(name) is { } member)
                return member;
        }

        // Only now may an optional component join. It is inserted at the front and so does not
        // hide members of those already present.
        return node.Component(type => FillTable.Of(type).Find(name) is not null)?.Find(name);
    }

    private void AddUnknown(Node node, string name, Setting value)
    {
        if (node.IsUnknown)
            return;
        // The place is added when the value was written elsewhere than on the object, for instance
        // as "Title.colour" on the element that uses the part.
        var from = value.Source.Parent == node.Source || value.Source == node.Source ? "" : $" (at {SourceFile.PlaceOf(node.Source)})";
        errors.Add(value.Source, $"{Describe(node)}{from} has no attribute {name}.{Hint.ForMember(name, ClassesOf(node), own.Concat(node.Takers.Keys))}");
    }

    /// <summary>The component that an element is about. One that derives from a component of the part takes its place and its values.</summary>
    private void AddMainComponent(Node node, Setting name)
    {
        if (classes.Find(name, typeof(Component), errors) is not { } type)
            return;
        // The same class also counts, so naming it again does not add a second component; <add>
        // always does.
        if (node.Components.Find(component => type.IsAssignableTo(component.Type)) is { } basis)
            basis.Become(type, name.Source);
        else
            node.Components.Add(new ValueSet(type, name.Source));
        // Optional classes that the new one equals or derives from are now covered, and must not
        // join beside it.
        node.Optional.RemoveAll(type.IsAssignableTo);
    }

    private void AddComponent(Node node, XElement add)
    {
        if (add.Attribute("type") is not { } name)
        {
            errors.Add(add, "<add> needs a type: the component to add.");
            return;
        }

        if (classes.Find(new Setting(name), typeof(Component), errors) is not { } type)
            return;
        var component = new ValueSet(type, add);
        node.Components.Add(component);
        FillRecord(component, add, "type");
    }

    private void AddItem(IReadOnlyList<ValueSet> owners, XElement item, string owner)
    {
        if (item.Attribute("in") is not { } list)
        {
            errors.Add(item, "<item> needs in=\"…\": the member that it belongs to.");
            return;
        }

        // The last component goes first, as in FindMember, but optional ones do not join for an
        // item.
        var member = owners.Reverse().Select(values => values.Find(list.Value)).FirstOrDefault(found => found is not null);
        if (member is null)
        {
            errors.Add(list, $"{owner} has no member {list.Value} that can be filled.{Hint.ForMember(list.Value, owners.Select(values => values.Type))}");
            return;
        }

        if (ValueTypes.ItemType(member.Member.Type) is not { } itemType || !FillTable.Of(itemType).IsRecord)
        {
            errors.Add(list, $"{member.Member.DeclaringType.Name}.{member.Member.Name} is no list of records.");
            return;
        }

        var record = new ValueSet(itemType, item);
        FillRecord(record, item, "in");
        // Appended, so items of a user follow those of the part.
        member.Items.Add(record);
    }

    private void FillRecord(ValueSet values, XElement element, params ReadOnlySpan<string> except)
    {
        foreach (var attribute in element.Attributes())
        {
            if (!except.Contains(attribute.Name.LocalName))
                SetMember(values, attribute.Name.LocalName, new Setting(attribute));
        }

        foreach (var child in element.Elements())
        {
            // The record is the sole owner here: an item inside an item fills a list of that
            // record, never one of the component around it.
            if (child.Name.LocalName == "item")
                AddItem([values], child, values.Type.Name);
            else
                errors.Add(child, $"<{child.Name.LocalName}> cannot stand here; only <item> can.");
        }
    }

    /// <summary>"text color=TextColor" on an object in a part: whoever uses the part gives it these attributes at the part's own element.</summary>
    private static void Take(Node node, XAttribute takes, Node root)
    {
        // Several objects of one part share an attribute; a part that builds on it takes it away from them.
        var part = takes.Parent!.AncestorsAndSelf("part").FirstOrDefault();
        // "text color=TextColor" gives the pairs text to text and color to TextColor.
        foreach (var word in Words(takes.Value))
        {
            var split = word.IndexOf('=');
            var (outer, inner) = split < 0 ? (word, word) : (word[..split], word[(split + 1)..]);
            // A root that took an attribute under the same name would send it to itself without
            // end. Takers recorded by another part are dropped, while those of the same part stay
            // and share the attribute.
            if (node != root || outer != inner)
                root.Takers[outer] = [.. root.Takers.GetValueOrDefault(outer, []).Where(taker => taker.Part == part), (node, inner, part)];
        }
    }

    /// <summary>
    /// The search goes level by level, so the nearest object wins. PartName still matches after a
    /// user has renamed the object.
    /// </summary>
    private static Node? FindBelow(Node node, string name) => node.Below(below => below.PartName == name || below.Name == name);

    private static IEnumerable<string> PartNames(Node node) => node.Tree().Skip(1).Select(inner => inner.PartName);

    private static IEnumerable<Type> ClassesOf(Node node) => node.Components.Select(component => component.Type).Concat(node.Optional);

    /// <summary>
    /// The cast picks the overload for characters, where null means to split at any white space.
    /// </summary>
    private static string[] Words(string text) => text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    /// <summary>The text between the tags, without the indentation of its lines.</summary>
    private static string TextOf(XElement element) =>
        string.Join('\n', string.Concat(element.Nodes().OfType<XText>().Select(text => text.Value)).Trim().Split('\n').Select(line => line.Trim()));
}
