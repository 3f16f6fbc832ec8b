using Brannock.StateManagement;
using Engine;
using Game.Const;
using Game.Events;
using Game.States;

namespace Game.Battle;

// The ways out of a battle, and back into one whose connection has broken.
public sealed partial class BattleManager
{
    private const string ConnectErrorTitle = "Error/connect_error_title";

    /// <summary>Asks the server to end the battle; nothing changes until its result comes.</summary>
    public static void Givup() => RequestBuilder.Battle?.Giveup();

    /// <summary>Leaves the connection and the battle for a screen of the menu or of the opening.</summary>
    public static void Leave(string screenName, string stateName)
    {
        BattleConnectManager.Leave();
        ChangeState(stateName, stateName switch
        {
            StateConst.MENU_STATE => new MenuStateData(screenName),
            StateConst.OPENING_STATE => new OpeningStateData(screenName),
            _ => null,
        });
    }

    public static void DebugLeave() => Leave(ScreenConst.HOME, StateConst.MENU_STATE);

    /// <summary>Leaves the connection and goes back to the title.</summary>
    public static void LeaveToTop()
    {
        BattleConnectManager.Leave();
        GameEngineRestarter.Restart(EngineRestartType.Default);
    }

    public static void BackToHome(MenuStateData stateData) => ChangeState(StateConst.MENU_STATE, stateData);

    /// <summary>Goes to the story in order to fight the same battle again.</summary>
    public static void IllBeBack(int battleScenarioId)
    {
        var data = new StoryStateData(battleScenarioId, false, false);
        data.SetReBattle();
        ChangeState(StateConst.STORY_STATE, data);
    }

    /// <summary>Builds the battle anew from what the server holds of it. Where it holds none, the way leads to the title.</summary>
    public static void Refresh(string errorCode)
    {
        BattleConnectManager.Leave();
        var reconnect = BattleConnectManager.Reconnect;
        reconnect.TryReconnect(exists =>
        {
            if (exists)
            {
                GameEngine.Instance?.StateManager?.ReceiveEvent(new RedirectEventData(reconnect.ReconnectRoom));
                return;
            }

            // Only a new start brings what the battle has changed of the player's record.
            if (reconnect.HasToldEnd)
            {
                LeaveToTop();
                return;
            }

            Log.Warning("not exist");
            BattleDialogs.Error(ConnectErrorTitle, BattleDialogs.WithCode("Error/battle_hard_reconnect_faild", errorCode));
        });
    }

    /// <summary>The account has moved to another device, which leaves only the way to the title.</summary>
    /// <param name="reason">What the server says of it.</param>
    public static void TellShutOut(string reason) => BattleDialogs.Error("Error/timeout_title", reason);

    public void BackToStory(int battleScenarioId, bool isStoryClear, bool isStoryFirstClear)
    {
        var data = new StoryStateData(battleScenarioId, isStoryClear, isStoryFirstClear);
        data.SetBattleStoryData(ProfileData.StoryBattle);
        data.SetRewards(ProfileData.Battle?.Rewards);
        ChangeState(StateConst.STORY_STATE, data);
    }

    /// <summary>Leaves a connection that is no longer to be trusted, and offers the player to <see cref="Refresh"/>.</summary>
    public void ConfirmRefresh(string errorCode)
    {
        var text = Localization.Get("Error/battle_hard_reconnect");
        if (IsPlayTimeLimit)
            text += $"\n{Localization.Format("Battle/return_limit", BattleSettings.Instance?.LimitSecReturn)}";
        BattleDialogs.Error(ConnectErrorTitle, text, "OK", () => Refresh(errorCode));
    }

    private static void ChangeState(string stateName, StateData? data) => GameEngine.Instance?.StateManager?.ReceiveEvent(new RequestStateChange(stateName, data));
}
