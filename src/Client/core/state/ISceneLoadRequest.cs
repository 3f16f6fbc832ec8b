using Brannock.Utility;

namespace Brannock.StateManagement;

public interface ISceneLoadRequest : ILoadableProgress
{
    /// <summary>Lets the loaded scene in.</summary>
    void TriggerSceneChange();
}
