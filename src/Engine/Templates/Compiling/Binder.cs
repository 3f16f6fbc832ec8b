/*
 * Turns what the markup says about components into bound values that can be written out. Bind()
 * goes over the nodes twice: ids and "fill" first attach objects to the members they fill, then
 * the members of each component are bound through BindMember and Convert and checked for what is
 * required. Depending on the member's type and how the text begins, text becomes an object, a
 * template's name, calls or a converted value. What cannot be bound yields ValueConverter.Failed;
 * for a part, complaints that the surrounding template may settle are left out.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>Gives the members of all components their values: texts are read, ids and references find their objects, events their methods.</summary>
/// <param name="roots">The root objects of the template.</param>
/// <param name="isPart">Whether the source is only used inside others, which may hold what it lacks.</param>
internal sealed partial class Binder(IReadOnlyList<Node> roots, bool isPart, ValueConverter converter, TemplateTypes templates, ErrorList errors)
{
    /// <summary>
    /// One instance of each class, made without any template, to see which members its constructor
    /// leaves null. It is static, so all binders and threads share it; null stands for a class that
    /// could not be made.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, object?> fresh = new();

    public void Bind()
    {
        // Ids need a pass of their own: an object may fill a member of a component far above it,
        // and that component is bound before the walk comes down to the object.
        foreach (var node in roots.SelectMany(root => root.Tree()).ToList())
        {
            errors.At = node;
            node.Place = Placement.Of(node, converter);
            BindId(node);
        }

        foreach (var node in roots.SelectMany(root => root.Tree()).ToList())
        {
            errors.At = node;
            // Binding may add optional components to nodes, also to this one.
            for (var i = 0; i < node.Components.Count; i++)
                Bind(node.Components[i], node);
        }
    }

    /// <summary>
    /// Binds one component or record; records inside it come back here through BindMember. The node
    /// is null for data, which has no objects around it, so "#Name" fails there and events get no
    /// calls.
    /// </summary>
    public void Bind(ValueSet values, Node? node)
    {
        foreach (var value in values.Values)
            value.Bound = BindMember(value, values, node);
        if (isPart)
            return;
        if (values.Type.IsAbstract)
            errors.Add(values.Source, $"{values.Type.Name} is only the base of others; component=\"…\" says which.");
        foreach (var member in FillTable.Of(values.Type).Members)
        {
            // A required member may be left out when the class gives it a value itself, so only
            // one that is still null in a new instance is reported.
            if (member.IsRequired && !values.Has(member) && IsEmptyAtFirst(values.Type, member))
            {
                // Objects can be filled in by id, so the message shows the id to write: "Name" for
                // a single member, "Name[]" for a list.
                var how = node is not null && IsObject(ValueTypes.ItemType(member.Type) ?? member.Type) ? $" Which element has id=\"{member.Name}{(ValueTypes.ItemType(member.Type) is null ? "" : "[]")}\"?" : "";
                errors.Add(values.Source, $"{values.Type.Name} needs {member.Name} ({NameOf(member.Type)}).{how}");
            }
        }
    }

    private static bool IsObject(Type type) =>
        type == typeof(SceneObject) || type == typeof(Transform) || type.IsAssignableTo(typeof(Component)) || type.IsInterface;

    private static string NameOf(Type type) => ValueTypes.ItemType(type) is { } item ? $"list of {item.Name}" : type.Name;

    /// <summary>
    /// In doubt the answer is yes: a class that cannot be created, or a getter that throws, counts
    /// as empty, so the missing member is reported.
    /// </summary>
    private static bool IsEmptyAtFirst(Type type, FillMember member)
    {
        var instance = fresh.GetOrAdd(type, static type =>
        {
            try
            {
                return Activator.CreateInstance(type, true);
            }
            catch (Exception error) when (error is TargetInvocationException or MissingMethodException)
            {
                return null;
            }
        });
        try
        {
            return instance is null || member.Get(instance) is null;
        }
        catch (TargetInvocationException)
        {
            return true;
        }
    }

    /// <summary>The members that an object fills: one by its id, more by "fill".</summary>
    private void BindId(Node node)
    {
        if (node.Own.TryGetValue("id", out var id))
            FillAbove(node, id);
        if (!node.Own.TryGetValue("fill", out var fill))
            return;
        foreach (var name in fill.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            FillAbove(node, fill with { Text = name });
    }

    /// <summary>
    /// Attaches the node to the nearest fitting member above. "Slots[]" looks for Slots and adds to
    /// its items, so many objects may share that id; plain "Slots" sets the single filler, and a
    /// second object is refused while the first stays.
    /// </summary>
    private void FillAbove(Node node, Setting id)
    {
        var isItem = id.Text.EndsWith("[]", StringComparison.Ordinal);
        var name = isItem ? id.Text[..^2] : id.Text;
        if (FindAbove(node, name) is not { } value)
        {
            if (!isPart)
                errors.Add(id.Source, $"No component above has a member {name} that can be filled; name=\"{name}\" only names the object.{Hint.ForMember(name, ClassesAbove(node))}");
            return;
        }

        var member = value.Member;
        var isList = ValueTypes.ItemType(member.Type) is not null;
        if (isList != isItem)
            errors.Add(id.Source, isList ? $"{member.DeclaringType.Name}.{member.Name} is a list: write \"{name}[]\"." : $"{member.DeclaringType.Name}.{member.Name} is no list: write \"{name}\".");
        else if (isItem)
            value.Items.Add((node, id));
        else if (value.Filler is { } other)
            errors.Add(id.Source, $"{member.DeclaringType.Name}.{member.Name} is filled already, in {SourceFile.PlaceOf(other.Id.Source)}.");
        else
            value.Filler = (node, id);
    }

    private static MemberValue? FindAbove(Node node, string name)
    {
        // Looks at the components of each parent in turn, up to and including the root of the
        // template that the node lies in, but not beyond. If the node is itself such a root, its
        // own flag does not stop the loop, so it can fill members in the template that uses it.
        for (var above = node; !above.IsTemplate || above == node; above = above.Parent)
        {
            if (above.Parent is null)
                return null;
            foreach (var component in above.Parent.Components)
            {
                if (component.Find(name) is { } value)
                    return value;
            }
        }

        return null;
    }

    private static IEnumerable<Type> ClassesAbove(Node node)
    {
        // Serves hints only, and unlike FindAbove it goes on past template roots to the top.
        for (var above = node.Parent; above is not null; above = above.Parent)
        {
            foreach (var component in above.Components)
                yield return component.Type;
        }
    }

    private object? BindMember(MemberValue value, ValueSet owner, Node? node)
    {
        // The order decides: a filling object goes before a nested record, and both before text.
        // Only what gets past these two is asked for a setter, and event lists are exempt, as they
        // are given calls and not replaced.
        var member = value.Member;
        if (value.Filler is { } filler)
            return Reach(filler.Node, member.Type, filler.Id);
        if (value.Record is { } record)
        {
            Bind(record, node);
            return record;
        }

        if (!member.CanSet && !member.Type.IsAssignableTo(typeof(EventListBase)))
        {
            errors.Add(owner.Source, $"{owner.Type.Name}.{member.Name} cannot be filled, since it has no setter.");
            return ValueConverter.Failed;
        }

        if (member.Type.IsAssignableTo(typeof(EventListBase)))
            return value.Text is { } calls && node is not null ? BindCalls(calls, member.Type, owner, node) : null;
        var bound = value.Text is { } text ? Convert(text, member, member.Type, node) : null;
        if (value.Items.Count == 0)
            return bound;
        var itemType = ValueTypes.ItemType(member.Type)!;
        // Values from the text come first and those from elements or ids after them. Text that
        // gave no list, or none at all, starts an empty one.
        var items = bound as List<object?> ?? [];
        foreach (var item in value.Items)
            items.Add(BindItem(item, itemType, node));
        return items;
    }

    private object BindItem(object item, Type itemType, Node? node)
    {
        // Items are either records or the pairs of node and setting that FillAbove adds; anything
        // else would fail in the cast below.
        if (item is ValueSet record)
        {
            Bind(record, node);
            return record;
        }

        var (filler, id) = ((Node, Setting))item;
        return Reach(filler, itemType, id);
    }

    private object? Convert(Setting text, FillMember member, Type type, Node? node)
    {
        // A list of objects is split at spaces and each word is converted alone, so "#Left #Right"
        // gives two items. Lists of other types go to the converter whole.
        if (ValueTypes.ItemType(type) is { } itemType && IsObject(itemType))
            return text.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(word => Convert(text with { Text = word }, member, itemType, node)).ToList();
        if (text.Text.StartsWith("template:", StringComparison.Ordinal))
            return BindTemplate(text, type);
        // Only object types read "#" as a reference; for others such text goes on to the
        // converter.
        if (text.Text.StartsWith('#') && IsObject(type))
            return node is null ? converter.Fail(text, "something that is no object of a template") : BindObject(text, type, node);
        // Empty text means no object. Interfaces are let through to the converter, since they may
        // be met by something that is no object.
        if (IsObject(type) && !type.IsInterface)
            return text.Text.Length == 0 ? null : converter.Fail(text, $"\"#Name\" for an object in this template or \"template:Name\" for another one ({type.Name})");
        return converter.Convert(text, type, member.Names);
    }

    private object? BindTemplate(Setting text, Type type)
    {
        var name = text.Text["template:".Length..];
        if (!templates.TryFind(name, text, errors, out var components))
            return ValueConverter.Failed;
        // A wanted SceneObject fits any template. Otherwise one of the template's components must
        // be of the type; when the components are not known (null), the name is accepted
        // unchecked.
        if (type == typeof(SceneObject) || type.IsAssignableFrom(typeof(SceneObject)) || components is null || components.Any(component => component.IsAssignableTo(type)))
            return new AssetValue(name, true);
        errors.Add(text.Source, $"The template {name} has no {type.Name}.");
        return ValueConverter.Failed;
    }

    /// <summary>"#Name" is the nearest object of that name, "#" the element's own.</summary>
    private object? BindObject(Setting text, Type type, Node node)
    {
        var name = text.Text[1..];
        if (FindNear(node, name) is { } found)
            return Reach(found, type, text);
        if (!isPart)
            errors.Add(text.Source, $"There is no object {name} here.{Hint.For(name, roots.SelectMany(root => root.Tree()).Select(other => other.Name))}");
        return ValueConverter.Failed;
    }

    private Node? FindNear(Node node, string name)
    {
        if (name.Length == 0)
            return node;
        // Widens the search step by step: the node, what is below it, then its parent and what is
        // below that. A namesake close by thus hides one further away.
        for (var above = node; above is not null; above = above.Parent)
        {
            if (above.Name == name)
                return above;
            if (above.Below(below => below.Name == name, false) is { } found)
                return found;
        }

        // The way up reaches only the node's own root, so the other roots of a scene are searched
        // last, in their order.
        foreach (var root in roots)
        {
            if (root.Name == name)
                return root;
            if (root.Below(below => below.Name == name, false) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>The object itself, or the component of it that a member asks for.</summary>
    private object Reach(Node node, Type type, Setting by)
    {
        // Comes before the search for components, so a type that SceneObject itself satisfies gets
        // the object even if a component would fit too.
        if (type.IsAssignableFrom(typeof(SceneObject)))
            return new ObjectValue(node, null);
        if (type == typeof(Transform))
            return new ObjectValue(node, null, true);
        if (node.Component(component => component.IsAssignableTo(type)) is { } match)
            return new ObjectValue(node, match);
        // An element marked unknown gets no second complaint, and neither does a part; the value
        // still fails.
        if (!isPart && !node.IsUnknown)
        {
            var has = node.Components.Count == 0 ? "no component" : string.Join(", ", node.Components.Select(component => component.Type.Name));
            errors.Add(by.Source, $"{by.Text} must be a {type.Name}, but <{node.Source.Name.LocalName}> has {has}.");
        }

        return ValueConverter.Failed;
    }

    private object BindCalls(Setting text, Type eventType, ValueSet raiser, Node node)
    {
        var valueType = eventType.IsGenericType ? eventType.GetGenericArguments()[0] : null;
        var calls = new List<object?>();
        // In "Open; #Panel.Show('x')" the first match has the method Open alone, the second the
        // target Panel, the method Show and the argument x without its quotes.
        foreach (Match match in CallPattern().Matches(text.Text))
        {
            if (match.Length == 0)
                continue;
            // Brackets with nothing in them still count as an argument, the empty text, and so
            // call for a method with one parameter.
            var argument = match.Groups["argument"] is { Success: true } given ? text with { Text = given.Value.Trim(' ', '\'') } : (Setting?)null;
            // A target other than the node itself is searched alone; without one the search climbs
            // from the node to the top.
            var from = match.Groups["target"] is { Success: true } target ? FindNear(node, target.Value) : node;
            if (match.Groups["method"] is { Success: true } name && from is not null && BindCall(name.Value, argument, valueType, raiser, from, from != node) is { } call)
                calls.Add(call.Argument == ValueConverter.Failed ? ValueConverter.Failed : call);
            else if (!isPart)
                errors.Add(text.Source, $"No component above has a method {match.Value.Trim(' ', ';')} that this event can call.{Hint.For(match.Groups["method"].Value, MethodsAbove(node))}");
        }

        // Also true of an empty list, so text without a single call fails as a whole. If some
        // calls work, the failed ones keep their place among them.
        return calls.TrueForAll(call => call == ValueConverter.Failed) ? ValueConverter.Failed : calls;
    }

    private CallValue? BindCall(string name, Setting? argument, Type? valueType, ValueSet raiser, Node from, bool onlyThere)
    {
        for (var at = from; at is not null; at = onlyThere ? null : at.Parent)
        {
            foreach (var component in at.Components)
            {
                // The component that raises the event is passed over, so a method of the same name
                // on another component, here or higher up, is found instead.
                if (component != raiser && FindMethod(component.Type, name, argument is not null, valueType) is { } method)
                {
                    var value = argument is { } given ? converter.Convert(given, method.GetParameters()[0].ParameterType) : null;
                    return new CallValue(new ObjectValue(at, component), method, argument is not null, value);
                }
            }
        }

        return null;
    }

    private static MethodInfo? FindMethod(Type type, string name, bool hasArgument, Type? valueType)
    {
        var methods = MethodsOf(type).Where(method => method.Name == name).ToList();
        // A written argument needs a method with one parameter not passed by reference. Without
        // one, a method that can take the event's own value is preferred to one without
        // parameters: for an event of int, SetCount(int) wins over SetCount().
        return hasArgument
            ? methods.Find(method => method.GetParameters() is [{ ParameterType.IsByRef: false }])
            : methods.Find(method => valueType is not null && method.GetParameters() is [var only] && only.ParameterType.IsAssignableFrom(valueType))
                ?? methods.Find(method => method.GetParameters().Length == 0);
    }

    private static IEnumerable<MethodInfo> MethodsOf(Type type)
    {
        // Walks the base classes one by one because reflection leaves out private methods of base
        // classes otherwise. Derived classes come first, so their methods win, and the methods of
        // EngineObject and its bases cannot be called.
        for (var at = type; at is not null && at != typeof(EngineObject); at = at.BaseType)
        {
            foreach (var method in at.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (!method.IsGenericMethodDefinition)
                    yield return method;
            }
        }
    }

    private static IEnumerable<string> MethodsAbove(Node node)
    {
        for (var at = node; at is not null; at = at.Parent)
        {
            foreach (var method in at.Components.SelectMany(component => MethodsOf(component.Type)))
                yield return method.Name;
        }
    }

    /// <summary>
    /// The last alternative takes anything up to the next semicolon that is no proper call, such as
    /// "Open it". Its method group stays empty, which makes BindCalls report the text instead of
    /// skipping it.
    /// </summary>
    [GeneratedRegex(@"\s*(?:#(?<target>[^.()\s;]*)\.)?(?<method>\w+)\s*(?:\((?<argument>[^)]*)\))?\s*(?:;|$)|[^;]+")]
    private static partial Regex CallPattern();
}
