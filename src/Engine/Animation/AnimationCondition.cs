/*
 * Turns one word of a transition's When into a name, a comparison and a number, which
 * Animator.Allows tests against the animator's present value, or 0 where the name has none.
 */
using System.Globalization;

namespace Engine;

/// <summary>One condition of a transition, such as "Open", "!IsOn" or "Index=2".</summary>
internal readonly record struct AnimationCondition(string Name, string Comparison, float Value)
{
    /// <summary>
    /// "!=" must be tried before "=", or "Index!=2" would be read as the name "Index!" equal to 2.
    /// </summary>
    private static readonly string[] comparisons = ["!=", "=", ">", "<"];

    public static AnimationCondition Read(string text)
    {
        foreach (var comparison in comparisons)
        {
            var at = text.IndexOf(comparison, StringComparison.Ordinal);
            if (at > 0 && float.TryParse(text.AsSpan(at + comparison.Length), CultureInfo.InvariantCulture, out var value))
                return new AnimationCondition(text[..at], comparison, value);
        }

        // With no comparison, "Open" becomes Open != 0 and "!IsOn" becomes IsOn = 0.
        return text.StartsWith('!') ? new AnimationCondition(text[1..], "=", 0) : new AnimationCondition(text, "!=", 0);
    }

    public bool Holds(float value) => Comparison switch
    {
        "=" => value == Value,
        "!=" => value != Value,
        ">" => value > Value,
        _ => value < Value,
    };
}
