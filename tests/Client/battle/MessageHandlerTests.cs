/*
 * Plays hand-written relay messages into one BattleChannelMessageHandler and compares the events
 * it passes on with an expected text. The test class is itself the handler's listener:
 * ReceiveEvent turns each event into a short phrase in the shared heard list, which Hear empties
 * before a message and joins afterwards. The handler lives through the whole test and remembers
 * the last phase, so the order of the assertions matters.
 */
using Brannock.Relay;
using Brannock.StateManagement;
using Game.Battle;
using Game.Events;
using Requests;
using Xunit;

namespace Client.Tests;

/// <summary>What the battle hears of each message, and in which order.</summary>
public sealed class MessageHandlerTests : IServerMessageListener, IDisposable
{
    private readonly SteppedStage stage = new();
    private readonly LogLines log = new();
    private readonly List<string> heard = [];

    public bool CanReceiveEvents => false;

    public void Dispose()
    {
        log.Dispose();
        stage.Dispose();
    }

    [Fact]
    public void Messages_become_events_and_faulty_ones_are_left_out()
    {
        var handler = new BattleChannelMessageHandler(this, false, false);
        Assert.Equal("start A, step TargetPlacingStep TargetPlacing", Take(1001, "A", "PlacingStep"));
        Assert.Equal("step TurnEndStep TurnEndEffectComplete", Take(1014, "A", "TurnEndStep"));
        Assert.Equal("phase B, step TargetPlacingStep TargetPlacing", Take(1001, "B", "PlacingStep"));
        Assert.Equal("step EffectCompleteMessage SkillEffectComplete, unlock B", Take(12, "B", "InvokeSkillStep", ",\"is_unlock\":true"));
        // With client_status 1 the handler announces a wait instead of a phase and a step. Phase C
        // is not yet counted as entered, which is why the NewStep message below still yields
        // "phase C".
        Assert.Equal("wait C 7, unlock C", Take(1014, "C", "TurnEndStep", ",\"is_unlock\":true,\"client_status\":1"));
        Assert.Equal("unlock C", Take(1001, "C", "PlacingStep", ",\"is_unlock\":true,\"client_status\":1"));
        Assert.Equal("phase C, step TurnEndStep Unknown", Take(1014, "C", "NewStep"));
        Assert.Contains("NewStep", log.Take());

        const string Battle = "\"battle\":{\"next_phase\":\"D\",\"next_step\":\"TurnEndStep\"}";
        Assert.Equal("", Hear(1014, Battle + ",\"_status\":{\"result\":300}"));
        Assert.Equal("", Hear(1011, Battle));
        Assert.Equal("", Hear(1014, ""));
        Assert.Equal("", Hear(1014, "\"battle\":{\"next_step\":\"TurnEndStep\"}"));
        Assert.Equal("", Hear(1014, Battle + ",\"client_status\":\"perhaps\""));
        // Splitting at the log prefix gives one piece more than there are entries, so 6 stands for
        // the five rejected messages above.
        Assert.Equal(6, log.Take().Split("Handler]: ").Length);

        string Take(int code, string phase, string step, string more = "") =>
            Hear(code, $$"""
                "action_user_id":7,"battle":{"next_phase":"{{phase}}","next_step":"{{step}}"}{{more}}
                """);

        string Hear(int code, string payload)
        {
            // Without this, the events of the previous message would stand in front of the new
            // ones.
            heard.Clear();
            handler.OnMessageReceived((ActionCode)code, RelayMessage.Create("{\"payload\":{" + payload + "}}"));
            return string.Join(", ", heard);
        }
    }

    void IServerMessageListener.ReceiveEvent(StateEventData eventData) => heard.Add(eventData switch
    {
        InitializeBattleEventData start => $"start {start.StartPhase}",
        RequestPhaseChangeData change => $"phase {change.NextPhase}",
        BattleEventData step => $"step {step.BattleEventCode} {step.SendActionCode}",
        BattleStepWaitEventData wait => $"wait {wait.NextPhase} {wait.ActionUserId}",
        BattleUnlockEventData unlock => $"unlock {unlock.NextPhase}",
        _ => "?",
    });
}
