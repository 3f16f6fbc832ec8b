/*
 * Turns text into an enum value through a table of names built once; matching is case-sensitive,
 * and an unknown name throws.
 */
namespace Brannock.Relay;

public static class MessageOutBoundEventExtensions
{
    private static readonly Dictionary<string, RelayMessage.OutBoundEvent> Events =
        Enum.GetValues<RelayMessage.OutBoundEvent>().ToDictionary(value => value.ToString());

    public static RelayMessage.OutBoundEvent Parse(string text) =>
        Events.TryGetValue(text, out var value) ? value : throw new ArgumentOutOfRangeException(nameof(text), text, null);
}
