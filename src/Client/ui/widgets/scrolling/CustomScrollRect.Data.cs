namespace Brannock.UI;

public partial class CustomScrollRect
{
    /// <summary>A change from one item to another.</summary>
    /// <param name="NewIndex">The item that is current now.</param>
    /// <param name="OldIndex">The one before; -1 for the first of all.</param>
    /// <param name="ScrollData">What was given with the change.</param>
    public sealed record ScrollEventData(int NewIndex, int OldIndex, ScrollData? ScrollData);

    /// <summary>A drag and the item that was current at its begin.</summary>
    public sealed record DragEventData(int Index);

    /// <summary>Values by name that travel with a change of the item.</summary>
    public sealed class ScrollData
    {
        /// <summary>Stays empty whatever is set.</summary>
        public static readonly ScrollData empty = new();

        private readonly Dictionary<string, object?> values = [];

        public void SetValue<T>(string name, T value)
        {
            if (this != empty)
                values[name] = value;
        }

        /// <summary>The value of a name if it is of the type; else none.</summary>
        public T? GetValue<T>(string name) => values.GetValueOrDefault(name) is T value ? value : default;

        public bool HasValue(string name) => values.ContainsKey(name);
    }
}
