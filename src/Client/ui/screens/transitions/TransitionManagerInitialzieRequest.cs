using Brannock.Utility;

namespace Brannock.Transitions;

/// <summary>Tells the engine when the transition manager is ready.</summary>
public sealed class TransitionManagerInitialzieRequest : IGameEngineInitRequest
{
    private bool isDone;

    public bool IsDone => isDone || IsError;

    public bool IsError => false;

    public void _SetDone(bool value) => isDone = value;
}
