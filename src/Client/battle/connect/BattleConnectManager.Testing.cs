/*
 * Starts a solo battle, a watched battle or a resume directly, with values held in two data
 * objects, and hands each to the parts of the manager's current session.
 */
using Engine;
using Game.Events;

/// <summary>Short cuts into a battle, for a control that a developer binds to them. The manager's template says which battle.</summary>
public sealed partial class BattleConnectManager
{
    [Fill] private TestConnectData TestData = new();
    [Fill] private TestWatchingData TestWatching = new();

    public void TestSoloConnect() => Solo.TestConnect(TestData.ScenarioId, TestData.IsInstructionLoadMaster, TestData.TutorialId);

    public void TestTryReconnect()
    {
        // Leaving swaps in a new session. Reconnect is read inside the lambda, when the event runs
        // it, so the search for the battle uses that new session and not the one just disposed of.
        Leave();
        GameEngine.Instance?.StateManager?.ReceiveEvent(new RedirectEventData(() => Reconnect.AutoReconnect()));
    }

    public void TestWatchingConnect() => Watching.Connect(TestWatching.RoomId, TestWatching.TargetOpenId, TestWatching.BattleType, null);

    [Fill]
    public sealed class TestConnectData
    {
        public int ScenarioId { get; set; }

        public bool IsInstructionLoadMaster { get; set; }

        public int TutorialId { get; set; }
    }

    [Fill]
    public sealed class TestWatchingData
    {
        public long RoomId { get; set; }

        public string TargetOpenId { get; set; } = "";

        public BattleType BattleType { get; set; } = BattleType.VersusFree;
    }
}
