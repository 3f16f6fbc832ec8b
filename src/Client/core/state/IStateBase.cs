using Brannock.Utility;
using Engine;

namespace Brannock.StateManagement;

/// <summary>A place in the game's flow. A loading screen stays until the new state is done with loading.</summary>
public interface IStateBase : ILoadable
{
    string Name { get; }

    SceneObject StateObject { get; }

    void Initialize(StateData? data);

    void OnExit();

    void OnEvent(StateEventData eventData);

    /// <summary>Is asked every frame; null means to stay. A wish that cannot be met yet is not remembered, so it is to be answered again.</summary>
    StateTransition? NextState();
}
