/*
 * Turns the bytes of one compiled template into live template objects or a data object, in a
 * single forward pass. Read takes the header and the tables of texts and classes, then builds the
 * whole object tree through ReadObject, and only then fills members through ReadMembers and
 * ReadValue, because values refer to objects and components by number. Nothing in the stream can
 * be skipped by length, so what belongs to a missing class or member is still read, with a null
 * type or owner passed down. The position and the numbered lists belong to one run, so an instance
 * serves for one Read.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Numerics;
using System.Reflection;

namespace Engine;

/// <summary>Reads one template; see <see cref="TemplateFormat"/>.</summary>
internal sealed class TemplateReader(byte[] data, TemplateLoader loader)
{
    /// <summary>
    /// Shared by all readers. A class that was not found is kept as null too, so later templates
    /// neither search for it nor log it again.
    /// </summary>
    private static readonly ConcurrentDictionary<string, Type?> classes = new();
    private static readonly ConcurrentDictionary<(Type, string, int), MethodInfo?> methods = new();

    private readonly BinaryReader reader = new(new MemoryStream(data, false));
    /// <summary>
    /// An object's number is its index here, counted on through all roots in the order of reading.
    /// </summary>
    private readonly List<SceneObject> objects = [];
    /// <summary>
    /// A component whose class is gone or abstract holds its place as null; without it all later
    /// numbers would point to the wrong component.
    /// </summary>
    private readonly List<Component?> components = [];
    private string name = "";
    private string[] texts = [];
    private Type?[] types = [];

    public object Read()
    {
        // The length is tested first, so that an empty or one-byte array gives this exception and
        // not one about the end of the stream.
        if (data.Length < 2 || reader.ReadByte() != TemplateFormat.Version)
            throw new InvalidDataException("This is no template of this version.");
        var kind = (TemplateKind)reader.ReadByte();
        name = reader.ReadString();
        // Counts and numbers take seven bits per byte, the lowest first, and the top bit says that
        // more follow: 300 is stored as AC 02.
        texts = new string[reader.Read7BitEncodedInt()];
        for (var i = 0; i < texts.Length; i++)
            texts[i] = reader.ReadString();
        types = new Type?[reader.Read7BitEncodedInt()];
        for (var i = 0; i < types.Length; i++)
            types[i] = FindClass(reader.ReadString());
        if (kind == TemplateKind.Data)
            return ReadData();

        var roots = new SceneObject[reader.Read7BitEncodedInt()];
        for (var i = 0; i < roots.Length; i++)
            roots[i] = ReadObject(null);
        if (kind == TemplateKind.Scene)
        {
            // This waits until all roots exist, so a value in the first root can refer to an
            // object in the last.
            ReadAllMembers();
            return new SceneTemplate(name, roots);
        }

        // The root is made known before its values are read. If A refers to B and B back to A,
        // loading B then finds the unfinished A instead of loading A again without end. Its
        // components are already attached, so B can refer to those as well.
        TemplateLoader.Begin(name, roots[0]);
        try
        {
            ReadAllMembers();
        }
        finally
        {
            // Also runs when a value throws, or later look-ups on this thread would get the
            // half-filled root.
            TemplateLoader.End(name);
        }

        return roots[0];
    }

    private static Type? FindClass(string name) => classes.GetOrAdd(name, static name =>
    {
        var type = Type.GetType(name);
        if (type is null)
            Log.Error($"Templates ask for the class {name}, which is gone.");
        return type;
    });

    private object ReadData()
    {
        // Unlike a lost component, a lost data class leaves nothing to return, so the load fails.
        var type = ReadType() ?? throw new InvalidDataException($"{name} is of a class that is gone.");
        var made = Activator.CreateInstance(type, true)!;
        ReadMembers(made);
        return made;
    }

    /// <summary>
    /// Goes depth first: an object takes its number, then its components, then its children. A root
    /// with children A and B, where A has a child C, gives root 0, A 1, C 2, B 3. The flags tell
    /// which optional fields are in the stream, so their order here is part of the format.
    /// </summary>
    private SceneObject ReadObject(SceneObject? parent)
    {
        var flags = (NodeFlags)reader.ReadByte();
        var objectName = ReadText();
        var made = parent is null ? SceneObject.CreateTemplate(objectName) : SceneObject.CreateTemplatePart(objectName, parent, (flags & NodeFlags.Template) != 0);
        objects.Add(made);
        ReadPlace(made.Transform, flags);
        if ((flags & NodeFlags.Layer) != 0)
            made.Layer = ReadText();
        if ((flags & NodeFlags.Tag) != 0)
            made.Tag = ReadText();
        if ((flags & NodeFlags.Inactive) != 0)
            made.SetActive(false);
        for (var count = reader.Read7BitEncodedInt(); count > 0; count--)
        {
            var component = ReadType() is { IsAbstract: false } type ? made.AttachComponent(type) : null;
            components.Add(component);
            // The switch is read before the null test, since its byte is there for a lost
            // component too.
            if (!reader.ReadBoolean() && component is not null)
                component.Enabled = false;
        }

        for (var count = reader.Read7BitEncodedInt(); count > 0; count--)
            ReadObject(made);
        return made;
    }

    /// <summary>
    /// Fields without a flag are not stored and keep what the new object has. The Rect block is
    /// four pairs of floats, 32 bytes.
    /// </summary>
    private void ReadPlace(Transform place, NodeFlags flags)
    {
        if ((flags & NodeFlags.Rect) != 0)
        {
            place.IsRect = true;
            place.AnchorMin = ReadVector2();
            place.AnchorMax = ReadVector2();
            place.Pivot = ReadVector2();
            place.SizeDelta = ReadVector2();
        }

        if ((flags & NodeFlags.Position) != 0)
            place.AnchoredPosition3D = ReadVector3();
        if ((flags & NodeFlags.Angles) != 0)
            place.LocalAngles = ReadVector3();
        if ((flags & NodeFlags.Scale) != 0)
            place.LocalScale = ReadVector3();
    }

    private void ReadAllMembers()
    {
        // The stream has one block of members for each entry, so null entries are visited too and
        // their blocks read past.
        foreach (var component in components)
            ReadMembers(component);
    }

    /// <param name="owner">The object whose members these are; null when its class is gone, and the values are passed over.</param>
    private void ReadMembers(object? owner)
    {
        var table = owner is null ? null : FillTable.Of(owner.GetType());
        for (var count = reader.Read7BitEncodedInt(); count > 0; count--)
        {
            var memberName = ReadText();
            var member = table?.Find(memberName);
            if (member is null && owner is not null)
                Log.Error($"{name}: {owner.GetType().Name} has no member {memberName} any more.");
            // With a null type the value is read only to move on. The function is called just for
            // records and event lists, which are filled in place where the member already holds
            // one.
            var value = ReadValue(member?.Type, member is null ? null : () => member.Get(owner!));
            // An event list that the member held has received its calls in ReadCalls, so it is not
            // assigned again.
            if (member is null || value is EventListBase)
                continue;
            try
            {
                member.Set(owner!, value);
            }
            catch (Exception error) when (error is TargetInvocationException or ArgumentException)
            {
                // The value has been read completely by now, so the next member can go on after a
                // setter fails or refuses the type.
                Log.Error($"{name}: {owner!.GetType().Name}.{memberName}", error);
            }
        }
    }

    /// <param name="type">What the value is for; null to pass it over.</param>
    /// <param name="present">Gives what the member holds already.</param>
    private object? ReadValue(Type? type, Func<object?>? present = null)
    {
        var form = (ValueForm)reader.ReadByte();
        switch (form)
        {
            case ValueForm.Null:
                return null;
            case ValueForm.False or ValueForm.True:
                return form == ValueForm.True;
            case ValueForm.Integer:
                return ToNumber(reader.Read7BitEncodedInt64(), type);
            case ValueForm.Real:
                return ToNumber(reader.ReadDouble(), type);
            case ValueForm.Text:
                return ReadText();
            case ValueForm.Numbers:
                return ReadNumbers(type);
            case ValueForm.Object:
                return objects[reader.Read7BitEncodedInt()];
            case ValueForm.Transform:
                return objects[reader.Read7BitEncodedInt()].Transform;
            case ValueForm.Component:
                return components[reader.Read7BitEncodedInt()];
            case ValueForm.Asset:
                var asset = ReadText();
                // A value that is passed over does not ask for its asset, so nothing is loaded or
                // reported missing for it.
                return type is null ? null : loader.Find(type, asset);
            case ValueForm.Template:
                return ToMember(ReadText(), type);
            case ValueForm.Named:
                return ToNamed(ReadText(), type);
            case ValueForm.Parsed:
                var text = ReadText();
                return type is null ? null : ValueTypes.Parse(Bare(type), text);
            case ValueForm.List:
                return ReadList(type);
            case ValueForm.Record:
                // Filling the present record keeps the members that the template does not mention.
                // List items have no present value and start from a new one.
                var record = type is null ? null : present?.Invoke() ?? Activator.CreateInstance(type, true);
                ReadMembers(record);
                // The caller assigns the record even if it was there before; a struct was filled
                // in a boxed copy and would otherwise be lost.
                return record;
            case ValueForm.Calls:
                var events = type is null ? null : present?.Invoke() ?? Activator.CreateInstance(type);
                ReadCalls((EventListBase?)events);
                return events;
            default:
                // The length of an unknown form cannot be known, so reading cannot go on behind
                // it.
                throw new InvalidDataException($"{name} holds a value of unknown form.");
        }
    }

    /// <summary>
    /// Convert.ChangeType and the look-ups by type need int where the member is int?.
    /// </summary>
    private static Type Bare(Type type) => Nullable.GetUnderlyingType(type) ?? type;

    private static object? ToNumber<T>(T number, Type? type)
        where T : IConvertible
    {
        if (type is null)
            return null;
        type = Bare(type);
        if (type.IsEnum)
            return Enum.ToObject(type, number.ToInt64(null));
        // Fits the stored number to the member: the integer 3 becomes 3f for a float? member. A
        // real for an int is rounded, halves to the even number, so 2.5 gives 2; a number out of
        // range throws OverflowException.
        return Convert.ChangeType(number, type, null);
    }

    private object? ReadNumbers(Type? type)
    {
        var numbers = new float[reader.ReadByte()];
        for (var i = 0; i < numbers.Length; i++)
            numbers[i] = reader.ReadSingle();
        if (type is null)
            return null;
        type = Bare(type);
        if (type == typeof(Color))
            return new Color(numbers[0], numbers[1], numbers[2], numbers[3]);
        if (type == typeof(Vector2) && numbers.Length == 2)
            return new Vector2(numbers[0], numbers[1]);
        if (type == typeof(Vector3) && numbers.Length == 3)
            return new Vector3(numbers[0], numbers[1], numbers[2]);
        // Other types and counts go through a constructor of that many numbers: a single 2 for a
        // Vector3 gives (2, 2, 2). Floats for int parameters are cut off, 2.9 to 2, and the value
        // is null where no constructor fits.
        var constructor = ValueTypes.FromNumbers(type, numbers.Length);
        return constructor?.Invoke([.. constructor.GetParameters().Zip(numbers, (parameter, number) => parameter.ParameterType == typeof(int) ? (object)(int)number : number)]);
    }

    private object? ToMember(string template, Type? type)
    {
        if (type is null || loader.FindTemplate(template) is not { } root)
            return null;
        if (type.IsInstanceOfType(root))
            return root;
        // A member of a component type gets that component of the other template's root, and null
        // if the root has none.
        return type == typeof(Transform) ? root.Transform : root.GetComponent(type);
    }

    private static object? ToNamed(string text, Type? type) => type is null ? null : ValueTypes.FindNamed(Bare(type), text) switch
    {
        FieldInfo field => field.GetValue(null),
        PropertyInfo property => property.GetValue(null),
        _ => null,
    };

    private object? ReadList(Type? type)
    {
        var count = reader.Read7BitEncodedInt();
        var itemType = type is null ? null : ValueTypes.ItemType(type);
        var items = itemType is null ? null : Array.CreateInstance(itemType, count);
        for (var i = 0; i < count; i++)
        {
            // Items are read even when the list itself is not wanted. A null item leaves the
            // default of the element type, such as 0 for int.
            var item = ReadValue(itemType);
            if (item is not null)
                items?.SetValue(item, i);
        }

        // An array also serves for IReadOnlyList, IList and IEnumerable members; only List needs
        // the copy below.
        if (items is null || type!.IsInstanceOfType(items))
            return items;
        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(itemType!), count)!;
        foreach (var item in items)
            list.Add(item);
        return list;
    }

    /// <summary>
    /// Each call is stored as component, class, method name, parameter count and an optional
    /// argument. All of it is read before anything is judged, so a lost method or target costs only
    /// that call.
    /// </summary>
    private void ReadCalls(EventListBase? events)
    {
        for (var count = reader.Read7BitEncodedInt(); count > 0; count--)
        {
            var target = components[reader.Read7BitEncodedInt()];
            var type = ReadType();
            var methodName = ReadText();
            var parameterCount = reader.ReadByte();
            var method = type is null ? null : FindMethod(type, methodName, parameterCount);
            var argument = reader.ReadBoolean() ? ReadValue(method?.GetParameters()[0].ParameterType) : null;
            if (method is null || target is null)
                Log.Error($"{name} calls {methodName}, which is gone.");
            else
                events?.AddCall(new BoundCall(target, method, argument));
        }
    }

    /// <summary>
    /// Only methods that the stored class declares itself are searched, private ones included, so
    /// an inherited method is found just under the class that declares it. Misses are kept as null
    /// too.
    /// </summary>
    private static MethodInfo? FindMethod(Type type, string name, int parameterCount) => methods.GetOrAdd((type, name, parameterCount), static key =>
        Array.Find(key.Item1.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly),
            method => method.Name == key.Item2 && !method.IsGenericMethodDefinition && method.GetParameters().Length == key.Item3));

    private string ReadText() => texts[reader.Read7BitEncodedInt()];

    private Type? ReadType() => types[reader.Read7BitEncodedInt()];

    /// <summary>
    /// C# evaluates arguments from left to right, so x is read before y.
    /// </summary>
    private Vector2 ReadVector2() => new(reader.ReadSingle(), reader.ReadSingle());

    private Vector3 ReadVector3() => new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());
}
