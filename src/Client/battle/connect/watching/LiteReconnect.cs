/*
 * Runs a loop of tries: a lost socket starts it, a timer leads to each try, and the try asks the
 * server for a new ticket through the shared WatchingConnect. A refused request or a socket lost
 * again leads back to TryAgain, until the socket connects or the tries run out. Everything hangs
 * on IsRunning, which tells a first loss from a later one.
 */
using Brannock.ScreenManagement;
using Engine;
using Game.Battle;
using Game.Const;

/// <summary>Brings a spectator's lost connection back while the battle stays on the screen. Meanwhile they can do nothing but leave.</summary>
internal sealed class LiteReconnect(WatchingConnect watching) : IDisposable
{
    private const int RETRY_CONNECT_NUM = 10;
    private const double SecondsBetweenTries = 1;

    private ScreenBase? waitDialog;
    private Timer? nextTry;
    private int reconnectCount;
    /// <summary>
    /// True only from the moment the socket is told to connect until the next TryAgain. A loss
    /// reported during the wait or the request is thus ignored and cannot start a second timer.
    /// </summary>
    private bool isConnecting;

    public bool IsRunning { get; private set; }

    public void OnSocketLost()
    {
        if (!IsRunning)
            Start();
        else if (isConnecting)
            TryAgain();
    }

    public void OnSocketConnected()
    {
        Dispose();
        BattleConnectManager.Channel?.LiteReconnectInitialized();
    }

    /// <summary>Stops trying and takes the dialog away.</summary>
    public void Dispose()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        nextTry?.Dispose();
        if (waitDialog.Exists())
            waitDialog.CloseScreen();
    }

    private static void TellFailure()
    {
        Log.Warning("reconnect faild");
        BattleDialogs.Error("Error/connect_faild_title", Localization.Get("Error/connect_faild_main"));
    }

    private void Start()
    {
        Log.Warning("Start disconnected try reconnect waiting..");
        IsRunning = true;
        reconnectCount = 0;
        var texts = BattleDialogs.Texts("System/wait_title", Localization.Get("System/wait_main"));
        texts.SetValue("can_cancel", true);
        waitDialog = BattleDialogs.Front?.DisplayDialog("BattleTryConnectDialog", texts, ScreenOption.OnScreen, _ => BattleManager.Leave(ScreenConst.HOME, StateConst.MENU_STATE));
        watching.Reconnect();
        TryAgain();
    }

    private void TryAgain()
    {
        isConnecting = false;
        // Counts before comparing: calls 1 to 10 each plan a try a second later, and the eleventh
        // reports failure.
        if (++reconnectCount <= RETRY_CONNECT_NUM)
        {
            nextTry = Timer.After(SecondsBetweenTries, Try, BattleManager.Instance, realTime: true);
            return;
        }

        TellFailure();
    }

    private void Try()
    {
        Log.Warning("Try connecting...");
        watching.LiteReconnect(() => isConnecting = true, OnBattleGone, TryAgain);
    }

    private static void OnBattleGone()
    {
        // The connection is left first; the failure message is handed on to follow the notice.
        BattleConnectManager.Leave();
        WatchingConnect.TellBattleIsGone(TellFailure);
    }
}
