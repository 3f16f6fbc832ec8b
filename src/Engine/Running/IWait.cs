namespace Engine;

/// <summary>Something that a task can wait for; asked once a frame.</summary>
public interface IWait
{
    bool KeepWaiting { get; }
}
