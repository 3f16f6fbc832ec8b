/*
 * Turns a tree of nodes, or one set of data, into the bytes of a CompiledTemplate. The body goes
 * into a stream of its own, in which numbers handed out at first use stand for texts and types.
 * Only when the body is done are those tables complete, so Finish writes them before it. Nodes and
 * components are numbered as they are written, and the members of components follow after all
 * nodes, so a value can point to any of them. The tables belong to one template, so each Write
 * makes a new writer.
 */
using System.Globalization;

namespace Engine;

/// <summary>Stores templates in the form that <see cref="TemplateFormat"/> describes.</summary>
internal sealed class TemplateWriter
{
    private readonly MemoryStream stream = new();
    private readonly BinaryWriter body;
    /// <summary>
    /// A number is the place of its key in the table: Finish writes the keys alone, in the order
    /// they were added. Removing an entry would shift that order and make the numbers in the body
    /// point to the wrong item.
    /// </summary>
    private readonly Dictionary<string, int> texts = [];
    private readonly Dictionary<Type, int> types = [];
    private readonly Dictionary<Node, int> objects = [];
    private readonly Dictionary<ValueSet, int> components = [];
    /// <summary>
    /// Sorted by ordinal value, so the list that Finish hands on has no duplicates and does not
    /// depend on the order of use.
    /// </summary>
    private readonly SortedSet<string> references = new(StringComparer.Ordinal);

    private TemplateWriter()
    {
        body = new BinaryWriter(stream);
    }

    public static CompiledTemplate Write(string name, TemplateKind kind, IReadOnlyList<Node> roots)
    {
        var writer = new TemplateWriter();
        writer.body.Write7BitEncodedInt(roots.Count);
        foreach (var root in roots)
            writer.WriteNode(root);
        // The components come in the order of their numbers, so their member lists carry no
        // number. WriteMembers may look components up but must not add any, since that would break
        // off this loop with an exception.
        foreach (var component in writer.components.Keys)
            writer.WriteMembers(component);
        return writer.Finish(name, kind);
    }

    public static CompiledTemplate Write(string name, ValueSet data)
    {
        // No node or component gets a number here, so data must not hold an ObjectValue or a call;
        // looking up its number would throw.
        var writer = new TemplateWriter();
        writer.WriteType(data.Type);
        writer.WriteMembers(data);
        return writer.Finish(name, TemplateKind.Data);
    }

    private CompiledTemplate Finish(string name, TemplateKind kind)
    {
        var whole = new MemoryStream();
        var head = new BinaryWriter(whole);
        head.Write(TemplateFormat.Version);
        head.Write((byte)kind);
        head.Write(name);
        head.Write7BitEncodedInt(texts.Count);
        foreach (var text in texts.Keys)
            head.Write(text);
        head.Write7BitEncodedInt(types.Count);
        // The assembly stands without its version, so the name does not tie the template to one
        // build of it.
        foreach (var type in types.Keys)
            head.Write($"{type.FullName}, {type.Assembly.GetName().Name}");
        // BinaryWriter hands its bytes straight to the MemoryStream, so the body is complete here
        // without a flush.
        stream.WriteTo(whole);
        return new CompiledTemplate(name, kind, whole.ToArray(), [.. references]);
    }

    private void WriteNode(Node node)
    {
        // Numbered before its children and across all roots: a root is 0, its first child 1, that
        // child's own child 2, the root's second child 3. The count is read before the entry is
        // added.
        objects[node] = objects.Count;
        var place = node.Place!;
        // A missing attribute gives a default Setting, whose Text is null; here that becomes an
        // empty tag, which is not written.
        var tag = node.Own.GetValueOrDefault("tag").Text ?? "";
        var layer = node.Layer;
        var flags = (node.IsTemplate ? NodeFlags.Template : 0)
            | (node.Own.GetValueOrDefault("active").Text == "false" ? NodeFlags.Inactive : 0)
            | (place.IsRect ? NodeFlags.Rect : 0)
            | (place.Position != default ? NodeFlags.Position : 0)
            | (place.Angles != default ? NodeFlags.Angles : 0)
            | (place.Scale != System.Numerics.Vector3.One ? NodeFlags.Scale : 0)
            | (layer != Layers.Default ? NodeFlags.Layer : 0)
            | (tag.Length > 0 ? NodeFlags.Tag : 0);
        // The flags say which optional parts follow, so a node that differs from the defaults only
        // in its scale stores three floats for its place. The parts below must keep their order,
        // and the cast keeps only eight bits, which these eight flags use up.
        body.Write((byte)flags);
        WriteText(node.Name);
        if (place.IsRect)
            WriteFloats(place.AnchorMin.X, place.AnchorMin.Y, place.AnchorMax.X, place.AnchorMax.Y, place.Pivot.X, place.Pivot.Y, place.SizeDelta.X, place.SizeDelta.Y);
        if ((flags & NodeFlags.Position) != 0)
            WriteFloats(place.Position.X, place.Position.Y, place.Position.Z);
        if ((flags & NodeFlags.Angles) != 0)
            WriteFloats(place.Angles.X, place.Angles.Y, place.Angles.Z);
        if ((flags & NodeFlags.Scale) != 0)
            WriteFloats(place.Scale.X, place.Scale.Y, place.Scale.Z);
        if ((flags & NodeFlags.Layer) != 0)
            WriteText(layer);
        if ((flags & NodeFlags.Tag) != 0)
            WriteText(tag);
        body.Write7BitEncodedInt(node.Components.Count);
        foreach (var component in node.Components)
        {
            components[component] = components.Count;
            WriteType(component.Type);
            // Only the exact text "false" switches a component off; without a setting it is on.
            body.Write(component.Enabled?.Text != "false");
        }

        body.Write7BitEncodedInt(node.Children.Count);
        foreach (var child in node.Children)
            WriteNode(child);
    }

    private void WriteMembers(ValueSet values)
    {
        // Filtered into a list first, because the count goes before the members and must match
        // what is written. A member whose value is null stays in and is written as Null.
        var bound = values.Values.Where(value => !value.IsEmpty && value.Bound != ValueConverter.Failed).ToList();
        body.Write7BitEncodedInt(bound.Count);
        foreach (var value in bound)
        {
            WriteText(value.Member.Name);
            WriteValue(value.Bound);
        }
    }

    private void WriteValue(object? value)
    {
        switch (value)
        {
            case null:
                Write(ValueForm.Null);
                break;
            case bool truth:
                Write(truth ? ValueForm.True : ValueForm.False);
                break;
            case string text:
                Write(ValueForm.Text);
                WriteText(text);
                break;
            case double number:
                // Members of type float come this way too, since ValueConverter gives a double for
                // both.
                Write(ValueForm.Real);
                body.Write(number);
                break;
            case float[] numbers:
                Write(ValueForm.Numbers);
                body.Write((byte)numbers.Length);
                WriteFloats(numbers);
                break;
            case ObjectValue thing:
                // The form tells which numbering the next number belongs to: Component counts
                // components, Transform and Object both count nodes.
                Write(thing.Component is not null ? ValueForm.Component : thing.IsTransform ? ValueForm.Transform : ValueForm.Object);
                body.Write7BitEncodedInt(thing.Component is { } component ? components[component] : objects[thing.Node]);
                break;
            case AssetValue asset:
                Write(asset.IsTemplate ? ValueForm.Template : ValueForm.Asset);
                WriteText(asset.Name);
                // Only assets and templates are noted as references; named and parsed values are
                // stored as mere texts.
                references.Add(asset.Name);
                break;
            case NamedValue named:
                Write(ValueForm.Named);
                WriteText(named.Name);
                break;
            case ParsedValue parsed:
                Write(ValueForm.Parsed);
                WriteText(parsed.Text);
                break;
            case ValueSet record:
                Write(ValueForm.Record);
                WriteMembers(record);
                break;
            case List<object?> list:
                WriteList(list);
                break;
            default:
                // What is left are enums and whole numbers, all stored as a 64-bit integer; the
                // type of the member has to say what it was.
                Write(ValueForm.Integer);
                body.Write7BitEncodedInt64(Convert.ToInt64(value, CultureInfo.InvariantCulture));
                break;
        }
    }

    private void WriteList(List<object?> list)
    {
        var items = list.Where(item => item != ValueConverter.Failed).ToList();
        // The first item decides for the whole list, so calls and other values must not be mixed:
        // WriteCall puts no form before its item, WriteValue does. An empty list is written as
        // List with a count of 0.
        var areCalls = items is [CallValue, ..];
        Write(areCalls ? ValueForm.Calls : ValueForm.List);
        body.Write7BitEncodedInt(items.Count);
        foreach (var item in items)
        {
            if (item is CallValue call)
                WriteCall(call);
            else
                WriteValue(item);
        }
    }

    private void WriteCall(CallValue call)
    {
        body.Write7BitEncodedInt(components[call.Target.Component!]);
        WriteType(call.Method.DeclaringType!);
        WriteText(call.Method.Name);
        // Together with the declaring type and the name, the number of parameters tells overloads
        // of different length apart.
        body.Write((byte)call.Method.GetParameters().Length);
        body.Write(call.HasArgument);
        if (call.HasArgument)
            WriteValue(call.Argument);
    }

    private void Write(ValueForm form) => body.Write((byte)form);

    private void WriteText(string text) => body.Write7BitEncodedInt(NumberOf(texts, text));

    private void WriteType(Type type) => body.Write7BitEncodedInt(NumberOf(types, type));

    private void WriteFloats(params ReadOnlySpan<float> numbers)
    {
        foreach (var number in numbers)
            body.Write(number);
    }

    private static int NumberOf<T>(Dictionary<T, int> known, T item)
        where T : notnull
    {
        if (!known.TryGetValue(item, out var number))
            known[item] = number = known.Count;
        return number;
    }
}
