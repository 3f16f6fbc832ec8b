using System.Collections;
using Brannock.StateManagement;
using Engine;

namespace Game.States;

/// <summary>A state that shows an outcome and then moves on by itself.</summary>
public abstract class EndState(string nextState, float restartTime) : GameStateBase
{
    [Fill]
    public float RestartTime { get; set; } = restartTime;

    public IEnumerator CountDown()
    {
        yield return Wait.Seconds(RestartTime);
        nextStateTransition = new StateTransition(nextState, null);
    }
}
