namespace Brannock.Transitions;

/// <summary>The base of what a caller gives a transition, to have it back when it runs.</summary>
public abstract class TransitionArgsBase
{
}
