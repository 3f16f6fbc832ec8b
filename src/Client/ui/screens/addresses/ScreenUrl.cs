using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Engine;

namespace Brannock.ScreenManagement;

/// <summary>
/// A place in the game as text: "/State/Screen/InnerScreen?name=value&amp;name=value". The state, with the slash before it, may be left out.
/// Values are texts in double quotes, true or false, and numbers. Two addresses are the same place when they differ only in their query.
/// </summary>
public sealed class ScreenUrl : IEquatable<ScreenUrl>, IParsable<ScreenUrl>
{
    public const int MAX_LENGTH = 1024;

    private string url = "";
    private Dictionary<string, object?>? queryStringValueCache;

    public ScreenUrl()
    {
    }

    public ScreenUrl(string url) => Read(Util.StringMaxLength(url, MAX_LENGTH));

    public static ScreenUrl Empty { get; } = new();

    public string StateName { get; private set; } = "";

    public string ScreenAddress { get; private set; } = "";

    /// <summary>Null where there is no query.</summary>
    public string? QueryString { get; private set; }

    public bool IsAbsolute => url.StartsWith('/');

    public bool IsEmpty => url.Length == 0;

    public bool ContainsScreens => ScreenAddress.Length > 0;

    public bool ContainsState => StateName.Length > 0;

    /// <summary>The whole text, to be read and written as one.</summary>
    public string TestProp
    {
        get => url;
        set => Read(value);
    }

    public static explicit operator ScreenUrl(string? url) => string.IsNullOrEmpty(url) ? Empty : new ScreenUrl(url);

    public static bool operator ==(ScreenUrl? a, ScreenUrl? b) => a is null ? b is null : a.Equals(b);

    public static bool operator !=(ScreenUrl? a, ScreenUrl? b) => !(a == b);

    /// <summary>Joins two addresses with one slash between them.</summary>
    public static ScreenUrl operator +(ScreenUrl first, ScreenUrl second)
    {
        var hasSlash = first.url.EndsWith('/') || second.url.StartsWith('/');
        return new ScreenUrl(hasSlash ? first.url + second.url : $"{first.url}/{second.url}");
    }

    public static bool IsNullOrEmpty([NotNullWhen(false)] ScreenUrl? url) => url is null || url.IsEmpty;

    /// <summary>The address of a screen that is open somewhere below an object, for a way back to it.</summary>
    public static string GetRecursionGameUrl(SceneObject root, string screenName)
    {
        var path = "";
        foreach (var child in root.Children)
        {
            var screen = child.GetComponent<ScreenBase>();
            path = Join(path, screen?.GameUrlName ?? "");
            var isFound = screen?.Name == screenName;
            foreach (var inner in child.Children)
            {
                if (isFound)
                    break;
                path = Join(path, GetGameUrl(inner, screenName, out isFound));
            }

            if (isFound)
                break;
        }

        return path;
    }

    /// <summary>The name in addresses of a screen right below an object; of another one there when that screen is not.</summary>
    public static string GetGameUrl(SceneObject parent, string screenName) => GetGameUrl(parent, screenName, out _);

    static ScreenUrl IParsable<ScreenUrl>.Parse(string text, IFormatProvider? provider) => new(text);

    static bool IParsable<ScreenUrl>.TryParse(string? text, IFormatProvider? provider, out ScreenUrl result)
    {
        result = (ScreenUrl)text;
        return text is not null;
    }

    /// <summary>The names of the screens, from the outermost in.</summary>
    public IEnumerator<string> GetScreenEnumerator() => ScreenAddress.Split('/', StringSplitOptions.RemoveEmptyEntries).AsEnumerable().GetEnumerator();

    public QueryEntry[] GetAllQueryStringEntries() => [.. Values().Select(pair => new QueryEntry(pair.Key, pair.Value))];

    /// <summary>The value of a name in the query, if it is of the type.</summary>
    public bool TryGetQueryStringValue<T>(string name, [MaybeNullWhen(false)] out T value)
    {
        if (Values().GetValueOrDefault(name) is T match)
        {
            value = match;
            return true;
        }

        value = default;
        return false;
    }

    public bool Equals(ScreenUrl? other) => other is not null && url == other.url;

    public override bool Equals(object? obj) => Equals(obj as ScreenUrl);

    public override int GetHashCode() => url.GetHashCode(StringComparison.Ordinal);

    public override string ToString() => url;

    private static string GetGameUrl(SceneObject parent, string screenName, out bool isFound)
    {
        var last = "";
        isFound = false;
        foreach (var child in parent.Children)
        {
            if (child.GetComponent<ScreenBase>() is not { } screen)
                continue;
            if (screen.GameUrlName.Length > 0)
                last = screen.GameUrlName;
            isFound = screen.Name == screenName;
            if (isFound)
                break;
        }

        return last;
    }

    private static string Join(string path, string part) => path.Length > 0 && part.Length > 0 ? $"{path}/{part}" : path + part;

    private static object? Convert(string text)
    {
        if (text.StartsWith('"') && text.EndsWith('"'))
            return text.Trim('"');
        if (bool.TryParse(text, out var flag))
            return flag;
        if (int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var whole))
            return whole;
        return float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : null;
    }

    private void Read(string text)
    {
        StateName = "";
        ScreenAddress = "";
        QueryString = null;
        queryStringValueCache = null;
        url = text.TrimEnd('/', ' ');
        var mark = url.IndexOf('?');
        if (mark >= 0)
        {
            QueryString = url[(mark + 1)..];
            url = url[..mark];
        }

        if (!IsAbsolute)
        {
            ScreenAddress = url;
            return;
        }

        var slash = url.IndexOf('/', 1);
        StateName = slash < 0 ? url[1..] : url[1..slash];
        ScreenAddress = slash < 0 ? "" : url[(slash + 1)..];
    }

    private Dictionary<string, object?> Values()
    {
        if (queryStringValueCache is not null)
            return queryStringValueCache;
        queryStringValueCache = [];
        foreach (var part in QueryString?.Split('&') ?? [])
        {
            // The last of several values for a name counts.
            if (part.Split('=') is [var name, var value])
                queryStringValueCache[name] = Convert(value);
        }

        return queryStringValueCache;
    }

    /// <param name="Name">The name in the query.</param>
    /// <param name="Value">A text, flag or number; null for what is none of them.</param>
    public readonly record struct QueryEntry(string Name, object? Value);
}
