namespace Brannock.StateManagement;

/// <summary>What a state is given when it begins; each has a class of its own.</summary>
public abstract class StateData
{
    /// <summary>The data as the wanted class; null when it is of another.</summary>
    public static T? ConvertTo<T>(StateData? data)
        where T : StateData
        => data as T;
}
