/// <summary>A value that an answer has brought.</summary>
public sealed class PropertyReceivedArgs(object? value)
{
    /// <summary>The value, if it is of the type that the first listener has asked for.</summary>
    public T? GetValue<T>() => value is T typed ? typed : default;
}
