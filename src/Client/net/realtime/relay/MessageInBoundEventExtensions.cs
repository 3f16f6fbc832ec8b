namespace Brannock.Relay;

public static class MessageInBoundEventExtensions
{
    private static readonly Dictionary<string, RelayMessage.InBoundEvent> Events =
        Enum.GetValues<RelayMessage.InBoundEvent>().ToDictionary(value => value.ToString());

    /// <summary>Nothing for the events of the game itself.</summary>
    public static RelayMessage.InBoundEvent? Parse(string text) => Events.TryGetValue(text, out var value) ? value : null;
}
