using Engine;

namespace Brannock.Utility;

/// <summary>The component that everybody finds by its <c>Instance</c>. The first one counts as long as it exists; a further one is a mistake of the scene.</summary>
/// <param name="complaint">What the log says of a further one.</param>
public sealed class SoleInstance<T>(string complaint)
    where T : Component
{
    private T? holder;

    public T? Current => holder.Exists() ? holder : holder = null;

    /// <summary>Makes a component the one, unless there is one already.</summary>
    public bool TryBecome(T component)
    {
        if (Current is not null)
        {
            Log.Error(complaint);
            return false;
        }

        holder = component;
        return true;
    }
}
