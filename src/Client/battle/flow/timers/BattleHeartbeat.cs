using Engine;

namespace Game.Battle;

/// <summary>Tells the server that the player is still there, and notices a server that no longer answers.</summary>
internal sealed class BattleHeartbeat(Component owner)
{
    private Timer? beats;

    /// <param name="interval">Whole seconds of silence; a heartbeat leaves in the second that follows them.</param>
    /// <param name="tolerance">How many may have gone unanswered for another one to be sent.</param>
    /// <param name="onTimeout">Called in place of the one after that.</param>
    public void Start(int interval, int tolerance, Action onTimeout)
    {
        Stop();
        var unanswered = 0;
        beats = Timer.Every(Math.Max(interval, 0) + 1, Beat, owner, realTime: true);

        void Beat()
        {
            if (unanswered++ <= tolerance)
            {
                RequestBuilder.Battle?.CheckHartbeatSendData();
                return;
            }

            Stop();
            Log.Error("heartbeat timeout!!!");
            onTimeout();
        }
    }

    public void Stop() => beats?.Dispose();
}
