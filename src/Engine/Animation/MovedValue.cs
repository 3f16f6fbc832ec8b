/*
 * Presents a float, int, vector or colour member as a Vector4, so that MovedTrack can mix any of
 * them in the same way. Find picks the conversion by the member's type and binds it to one object;
 * TryRead turns the text of a key into the same form. When a part is named, Get and Set deal with
 * that one number and leave the others of the member as they are.
 */
using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>A member of one object that has values between others, seen as up to four numbers.</summary>
internal sealed class MovedValue
{
    private readonly Func<Vector4> get;
    private readonly Action<Vector4> set;
    private readonly int part;

    private MovedValue(Func<Vector4> get, Action<Vector4> set, int part)
    {
        this.get = get;
        this.set = set;
        this.part = part;
    }

    /// <param name="member">The member.</param>
    /// <param name="target">The object that has it.</param>
    /// <param name="part">"X", "A" and the like for one number of the value; empty for all.</param>
    /// <returns>Null for a type that has nothing between its values, or no such part.</returns>
    public static MovedValue? Find(FillMember member, object target, string part)
    {
        // Both alphabets share the same places: "Y" and "G" are 1, "W" and "A" are 3. -1 means the
        // whole value.
        var index = part.Length == 0 ? -1 : "XYZW".Contains(part) ? "XYZW".IndexOf(part, StringComparison.Ordinal) : "RGBA".IndexOf(part, StringComparison.Ordinal);
        if (part.Length > 0 && index < 0)
            return null;
        if (member.Type == typeof(float))
            return Make<float>(v => new Vector4(v, 0, 0, 0), v => v.X);
        // A mixed value is rounded to a whole number, and a half goes to the even one: 2.5 is set
        // as 2.
        if (member.Type == typeof(int))
            return Make<int>(v => new Vector4(v, 0, 0, 0), v => (int)MathF.Round(v.X));
        if (member.Type == typeof(Vector2))
            return Make<Vector2>(v => new Vector4(v, 0, 0), v => new Vector2(v.X, v.Y));
        if (member.Type == typeof(Vector3))
            return Make<Vector3>(v => new Vector4(v, 0), v => new Vector3(v.X, v.Y, v.Z));
        if (member.Type == typeof(Vector4))
            return Make<Vector4>(v => v, v => v);
        if (member.Type == typeof(Color))
            return Make<Color>(v => new Vector4(v.R, v.G, v.B, v.A), v => new Color(v.X, v.Y, v.Z, v.W));
        return null;

        MovedValue Make<T>(Func<T, Vector4> read, Func<Vector4, T> write)
        {
            var (getMember, setMember) = member.Bind<T>(target);
            return new MovedValue(() => read(getMember()), value => setMember(write(value)), index);
        }
    }

    public static bool TryRead(string text, out Vector4 value)
    {
        // Colours are tried first; only what is none is split into numbers.
        if (Color.TryParse(text, out var color))
        {
            value = new Vector4(color.R, color.G, color.B, color.A);
            return true;
        }

        value = default;
        var numbers = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        // Text of nothing but blanks and commas ends here too, as empty entries are dropped.
        if (numbers.Length is 0 or > 4)
            return false;
        for (var i = 0; i < numbers.Length; i++)
        {
            if (!float.TryParse(numbers[i], CultureInfo.InvariantCulture, out var number))
                return false;
            value[i] = number;
        }

        // One number fills all four places, so "2" scales a vector evenly, while "0 40" becomes 0,
        // 40, 0, 0.
        if (numbers.Length == 1)
            value = new Vector4(value.X);
        return true;
    }

    /// <summary>
    /// A part is repeated in all places, so that Set, which takes a part from X, gets back what was
    /// read.
    /// </summary>
    public Vector4 Get() => part >= 0 ? new Vector4(get()[part]) : get();

    public void Set(Vector4 value)
    {
        if (part >= 0)
        {
            // Reads the present value first, so that the other numbers survive, even if another
            // track has just moved them: setting X to 5 on (3, 7) gives (5, 7).
            var whole = get();
            whole[part] = value.X;
            value = whole;
        }

        set(value);
    }
}
