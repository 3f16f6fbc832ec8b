using Brannock.Utility;

namespace Brannock.StateManagement;

public interface ISceneLoadRequest : ILoadableProgress
{
    /// <summary>Whether the scene will never come; the player has been told.</summary>
    bool IsError { get; }

    /// <summary>Lets the loaded scene in.</summary>
    void TriggerSceneChange();
}
