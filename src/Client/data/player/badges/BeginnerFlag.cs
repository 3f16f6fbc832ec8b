/// <summary>Whether the player has been through one of the modes for a single player. The server knows; the game keeps it for the menus.</summary>
public abstract class BeginnerFlag
{
    private event Action? updated;

    internal bool IsCleared { get; private set; }

    public void AddEventListener(Action callback) => updated += callback;

    public void RemoveEventListener(Action callback) => updated -= callback;

    /// <summary>Tells everybody, even if nothing has changed.</summary>
    public void Save(bool cleared)
    {
        IsCleared = cleared;
        updated?.Invoke();
    }
}
