/*
 * Turns the text of a setting into the value that TemplateWriter can store for a member of a given
 * type. Convert tries the kinds of type in a fixed order and passes the text to the method for the
 * first that fits. Names are looked up in the style sheets and data of the library, as seen from
 * where the setting stands, and in the known names of each kind. A mistake is added to the error
 * list and gives Failed, or null from Numbers, so the caller can go on and find further mistakes.
 * Null from Convert is a proper value and no mistake.
 */
using System.Globalization;
using System.Reflection;

namespace Engine;

/// <summary>Reads the texts of a template as values of the members that they are for.</summary>
internal sealed class ValueConverter(TemplateLibrary library, IReadOnlyDictionary<string, IReadOnlySet<string>> names, ErrorList errors)
{
    /// <summary>Stands for a text that could not be read; the mistake has been noted.</summary>
    public static readonly object Failed = new();

    /// <summary>A value of everything but objects and calls, which need to know the rest of the template.</summary>
    public object? Convert(Setting setting, Type type, string? kind = null)
    {
        var text = setting.Text;
        type = Nullable.GetUnderlyingType(type) ?? type;
        // Lists come before the test for an empty text, so an empty setting gives an empty list
        // and not null.
        if (ValueTypes.ItemType(type) is { } itemType)
            return ConvertList(setting, itemType, kind);
        // Must come before the next case, which would take the kind for a list of names to check
        // the text against.
        if (type == typeof(string) && kind == AnimationKey.Kind)
            return ConvertMoved(setting);
        if (type == typeof(string))
            return kind is null || CheckName(setting, kind, text) ? text : Failed;
        // Strings have been dealt with, so an empty one stays a text; for other reference types an
        // empty setting means null.
        if (text.Length == 0 && !type.IsValueType)
            return null;
        if (type == typeof(bool))
            return bool.TryParse(text, out var truth) ? truth : Fail(setting, "\"true\" or \"false\"");
        if (type.IsEnum)
            return ConvertEnum(setting, type);
        if (type.IsPrimitive)
            return ConvertNumber(setting, type);
        // Taken before the types made of numbers, so that names and opacities are understood.
        if (type == typeof(Color))
            return ConvertColor(setting);
        if (type.IsValueType && ValueTypes.NumberCounts(type).ToArray() is { Length: > 0 } counts)
            return Numbers(setting, counts) ?? Failed;
        // A name goes before parsing and is stored as a name, not as the value behind it.
        if (ValueTypes.FindNamed(type, text) is { } named)
            return new NamedValue(named.Name);
        // The text is parsed only to see whether it can be; the text itself is what gets stored.
        if (ValueTypes.IsParsable(type))
            return IsReadable(type, text) ? new ParsedValue(text) : Fail(setting, $"a {type.Name}");
        if (type.IsValueType || FillTable.Of(type).IsRecord)
            return Fail(setting, $"a {type.Name}, whose members are set one by one");
        return ConvertAsset(setting, type);
    }

    /// <summary>Some numbers, for what belongs to the object itself; null after an error.</summary>
    public float[]? Numbers(Setting setting, params ReadOnlySpan<int> counts)
    {
        var words = Words(setting.Text);
        var numbers = new float[words.Length];
        for (var i = 0; i < words.Length; i++)
        {
            // Stops at the first word that is no number, so a setting gets one error here. Names
            // from the style sheets count as numbers.
            if (!TryNumber(words[i], setting, out var number))
            {
                Fail(setting, $"a number, but \"{words[i]}\" is none");
                return null;
            }

            numbers[i] = (float)number;
        }

        // With counts of 2 and 3, "1 2 3" passes, while "1 2 3 4" fails with "2 or 3 numbers".
        if (counts.Contains(words.Length))
            return numbers;
        Fail(setting, string.Join(" or ", counts.ToArray()) + " numbers");
        return null;
    }

    public object Fail(Setting setting, string wanted)
    {
        errors.Add(setting.Source, $"\"{setting.Text}\" stands where there must be {wanted}.");
        return Failed;
    }

    private static string[] Words(string text) => text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    private static bool IsReadable(Type type, string text)
    {
        // Only these two exceptions mean that the text is wrong; any other one passes through to
        // the caller.
        try
        {
            ValueTypes.Parse(type, text);
            return true;
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            return false;
        }
    }

    private object ConvertList(Setting setting, Type itemType, string? kind)
    {
        // An item of a compound type may itself hold spaces, so commas or semicolons part the
        // items: "1 2, 3 4" gives the two items "1 2" and "3 4". Elsewhere, whitespace does: "1 2
        // 3" gives three.
        var isCompound = itemType.IsValueType && !itemType.IsPrimitive && !itemType.IsEnum;
        var texts = isCompound ? setting.Text.Split([',', ';'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) : Words(setting.Text);
        // ToList converts all items before the check, so each bad one gets its own error, which
        // quotes that item alone. One failure fails the list.
        var items = texts.Select(text => Convert(setting with { Text = text }, itemType, kind)).ToList();
        return items.Contains(Failed) ? Failed : items;
    }

    private object ConvertEnum(Setting setting, Type type)
    {
        var words = Words(setting.Text);
        var isSet = type.IsDefined(typeof(FlagsAttribute));
        var bits = 0L;
        foreach (var word in words)
        {
            // Case does not matter. TryParse also takes digits, even for values without a name,
            // which IsDefined then refuses.
            if (!Enum.TryParse(type, word, true, out var one) || !Enum.IsDefined(type, one))
                return Fail(setting, (isSet ? "some of " : "one of ") + string.Join(", ", Enum.GetNames(type)));
            bits |= System.Convert.ToInt64(one, CultureInfo.InvariantCulture);
        }

        // A flags enum takes any number of words, joined by their bits, and none gives 0. Any
        // other enum needs exactly one.
        return words.Length == 1 || isSet ? Enum.ToObject(type, bits) : Fail(setting, "one of " + string.Join(", ", Enum.GetNames(type)));
    }

    private object ConvertNumber(Setting setting, Type type)
    {
        if (!TryNumber(setting.Text, setting, out var number))
            return Fail(setting, "a number");
        // Both types give a double; the narrower one is not rounded to here.
        if (type == typeof(float) || type == typeof(double))
            return number;
        try
        {
            // "3.0" passes for an int and "3.5" does not. ChangeType throws for a number outside
            // the range of the type, such as 300 for a byte.
            return number == Math.Floor(number) ? System.Convert.ChangeType(number, type, CultureInfo.InvariantCulture) : Fail(setting, "a whole number");
        }
        catch (OverflowException)
        {
            return Fail(setting, $"a whole number that a {type.Name} can hold");
        }
    }

    /// <summary>"#rrggbb", a colour of the style sheets or a common one, each also with an opacity: "ink 0.5".</summary>
    private object ConvertColor(Setting setting)
    {
        var words = Words(setting.Text);
        // With no words or more than two the name is empty. The library holds no empty names, so
        // such a text ends as an unknown colour.
        var name = words.Length is 1 or 2 ? words[0] : "";
        // A colour of the style sheets hides a common one of the same name. Its value is looked up
        // only once: it may be a common name, but not that of another sheet colour.
        var text = library.Find("color", name, setting.Source)?.Element.Attribute("value")?.Value ?? name;
        if (!Color.TryParse(text, out var color))
        {
            if (ValueTypes.FindNamed(typeof(Color), text) is not FieldInfo common)
            {
                errors.Add(setting.Source, $"There is no colour {setting.Text}.{Hint.For(name, library.NamesOf("color", setting.Source))}");
                return Failed;
            }

            color = (Color)common.GetValue(null)!;
        }

        if (words.Length == 2)
        {
            // The opacity replaces the one that the colour has, and may itself be a name from the
            // style sheets.
            if (!TryNumber(words[1], setting, out var alpha))
                return Fail(setting, "a colour and a number for its opacity");
            color = color.WithAlpha((float)alpha);
        }

        // The order red, green, blue, opacity is what ends up in the template, as a plain array of
        // numbers.
        return new[] { color.R, color.G, color.B, color.A };
    }

    /// <summary>A value of an animation: its numbers where it is a colour by name, else as it stands.</summary>
    private object ConvertMoved(Setting setting)
    {
        // Only the first word is looked up, so "ink 0.5" counts as a colour if a style sheet has
        // "ink", and becomes four numbers with spaces between them. Common colour names and all
        // else stay as written.
        var isNamed = Words(setting.Text) is [var name, ..] && library.Find("color", name, setting.Source) is not null;
        return isNamed && ConvertColor(setting) is float[] color ? string.Join(' ', color.Select(part => part.ToString(CultureInfo.InvariantCulture))) : setting.Text;
    }

    private object ConvertAsset(Setting setting, Type type)
    {
        var name = setting.Text;
        // Data from the library needs no entry among the known names, so it is looked for first.
        if (library.Find("data", name, setting.Source) is not null)
            return new AssetValue(name, false);
        return CheckName(setting, type.Name, name) ? new AssetValue(name, false) : Failed;
    }

    private bool CheckName(Setting setting, string kind, string name)
    {
        // An empty name passes, and so does any name of a kind that has no list; only a kind with
        // a list can refuse one.
        if (name.Length == 0 || !names.TryGetValue(kind, out var known) || known.Contains(name))
            return true;
        errors.Add(setting.Source, $"There is no {kind} {name}.{Hint.For(name, known)}");
        return false;
    }

    /// <summary>Reads a number or the name of one from the style sheets; either may have a minus before it.</summary>
    private bool TryNumber(string text, Setting setting, out double number)
    {
        // "NaN" and "Infinity" parse as numbers but are refused here, without a search for a name.
        if (double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number))
            return double.IsFinite(number);
        // The minus is cut off for the search and applied afterwards: with "gap" as 8, "-gap"
        // gives -8.
        var isNegative = text.StartsWith('-');
        if (library.Find("number", isNegative ? text[1..] : text, setting.Source)?.Element.Attribute("value") is not { } value
            || !double.TryParse(value.Value, NumberStyles.Float, CultureInfo.InvariantCulture, out number))
            return false;
        number = isNegative ? -number : number;
        return true;
    }
}
