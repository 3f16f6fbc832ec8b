using Brannock.ScreenManagement;
using Brannock.Sound;
using Engine;
using Game.Events;
using Game.Instruction;
using R3;
using Requests;

namespace Game.Battle;

/// <summary>Ends the battle: the connection is left, the loser's leader breaks, and the result is shown in place of an answer.</summary>
public sealed class BattleResultStep(BattleEventData data) : BattleStepBase(data)
{
    private const float BgmFadeSeconds = 1;

    private IDisposable? inputLock;

    private Dictionary<string, BattleResultData?>? Results => getData<BattleResultReceiveData>().BattleResult;

    protected override void OnBegin()
    {
        Battle.BattleEnd();

        // A lesson may leave the battle before its result is shown.
        inputLock = UIManager.Instance?.HoldEventSystem().AddTo(Battle);
        Hud.HideActionMenu();
        Hud.HideCardWindow();
        ScreenManager.Main?.DialogScreenManager?.CloseAllActiveScreen();
        SoundManager.Instance?.StopBGM(true, BgmFadeSeconds);

        // The connection forgets the scenario when it is left.
        Hud.SetSoloScenarioId(BattleConnectManager.Solo.ScenarioId);
        BattleConnectManager.Leave();

        if (ByPlayer(Results).FirstOrDefault(entry => entry.Record.Result == BattleResultType.Lose).Area is { } loser)
            registerWork(loser.PlayLeaderBreakEffect);
    }

    protected override void Answer(BattleEventBase? stepEvent)
    {
        inputLock?.Dispose();
        Hud.ShowResultDisplay(Results);
        ReachCheckPoint(InstructionPointType.BattleCheckPointResult);
    }
}
