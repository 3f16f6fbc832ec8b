/*
 * Routes server messages into the battle through a table that the constructor fills, with one
 * listener for each action code. A message is looked up, converted to its record type and checked.
 * Its listener then gets it, with StartPlacing as callback for the opening of a placing and
 * SendEventIfReady for the rest. These two choose by the client status between playing the step
 * and waiting. No answer to a played step is sent from here: its code travels inside the event.
 * Whether the battle has begun and which phase was last announced carry over between messages, so
 * their order matters.
 */
using Brannock.Relay;
using Brannock.StateManagement;
using Engine;
using Game.Events;
using Requests;

namespace Game.Battle;

/// <summary>Turns the steps that the server sends into events of the battle. What cannot be read, or is no success, is logged and left out.</summary>
public sealed class BattleChannelMessageHandler : IChannelMessageHandler
{
    /// <summary>What answers a step, by the name that the server gives the step.</summary>
    private static readonly Dictionary<string, ActionCode> sendActionCodeDict = new()
    {
        ["PlacingStep"] = ActionCode.TargetPlacing,
        ["InvokePlacingStep"] = ActionCode.RevivalEffectComplete,
        ["InvokeRankupStep"] = ActionCode.RankupEffectComplete,
        ["InvokeCardOpenStep"] = ActionCode.CardOpenEffectComplete,
        ["VanishMagicCardStep"] = ActionCode.VanishMagicCardComplete,
        ["TargetSkillStep"] = ActionCode.SkillTargetSend,
        ["InvokeSkillStep"] = ActionCode.SkillEffectComplete,
        ["SendCemeteryStep"] = ActionCode.SendCemeteryEffectComplete,
        ["SelectActionStep"] = ActionCode.UnitActionCommandSend,
        ["TurnEndStep"] = ActionCode.TurnEndEffectComplete,
        ["BattleResultStep"] = ActionCode.BattleResult,
        ["DialogueStep"] = ActionCode.DialogueComplete,
        ["SkillEndCheckStep"] = ActionCode.SkillEndCheckComplete,
    };

    private readonly Dictionary<ActionCode, IMessageListener> messageListeners = [];
    private readonly IServerMessageListener listener;
    private readonly bool doLogging;
    /// <summary>
    /// Set once and never cleared. While it is false no phase change is announced, because the
    /// first ready placing names the phase itself.
    /// </summary>
    private bool battleInitialized;
    /// <summary>
    /// The phase last told to the listener. It starts empty, so a handler made for a running battle
    /// announces the phase of its first ready message.
    /// </summary>
    private string currentPhaseName = "";

    /// <param name="listener">The battle.</param>
    /// <param name="doLogging">Whether each message leaves a line.</param>
    /// <param name="battleInitialized">Whether the battle has begun already; otherwise the first placing begins it.</param>
    public BattleChannelMessageHandler(IServerMessageListener listener, bool doLogging, bool battleInitialized)
    {
        this.listener = listener;
        this.doLogging = doLogging;
        this.battleInitialized = battleInitialized;

        // The only code with its own callback, since this step may have to begin the battle before
        // it can be played.
        messageListeners[ActionCode.PlacingStart] = new MessageListener<GameStartReceiveData>(GameBattleEvent.TargetPlacingStep, StartPlacing);
        Register<BattleReadyReceiveData>(ActionCode.BattleReady, GameBattleEvent.BattleReady);
        Register<PlacingCardReceiveData>(ActionCode.InvokePlacing, GameBattleEvent.InvokePlacingStep);
        Register<InvokeCardOpenReceiveData>(ActionCode.InvokeCardOpen, GameBattleEvent.InvokeCardOpenStep);
        Register<SendCemeteryReceiveData>(ActionCode.InvokeSendCemetery, GameBattleEvent.SendCemeteryStep);
        Register<InvokeRankupReceiveData>(ActionCode.InvokeRankup, GameBattleEvent.InvokeRankup);
        Register<TurnEndReceiveData>(ActionCode.TurnEnd, GameBattleEvent.TurnEndStep);
        Register<SelectUnitActionReceiveData>(ActionCode.SelectAction, GameBattleEvent.SelectActionStep);
        Register<VanishMagicCardReceiveData>(ActionCode.InvokeMagicCardVanish, GameBattleEvent.VanishMagicCardStep);
        Register<BattleResultReceiveData>(ActionCode.BattleResult, GameBattleEvent.BattleResult);
        Register<DialogueReceiveData>(ActionCode.InvokeDialogue, GameBattleEvent.InvokeDialogue);
        Register<SkillTargetReceiveData>(ActionCode.TargetSkill, GameBattleEvent.SkillTargetStep);
        Register<SkillInvokeReceiveData>(ActionCode.InvokeSkill, GameBattleEvent.SkillInvokeStep);
        Register<SkillEndCheckReceiveData>(ActionCode.SkillEndCheck, GameBattleEvent.SkillEndCheck);

        // The server passes every answer on to all players.
        Register<ReceiveData>(ActionCode.TargetPlacing, GameBattleEvent.PlayerFinishedPlacing);
        // These two codes have their own events above. Registering writes by key, so including
        // them here would replace those listeners.
        foreach (var answer in sendActionCodeDict.Values.Except([ActionCode.TargetPlacing, ActionCode.BattleResult]))
            Register<ReceiveData>(answer, GameBattleEvent.EffectCompleteMessage);
    }

    /// <summary>
    /// Each check returns before anything is changed, so a rejected message leaves the battle log
    /// and the phase as they were.
    /// </summary>
    public void OnMessageReceived(ActionCode actionCode, RelayMessage message)
    {
        if (!messageListeners.TryGetValue(actionCode, out var messageListener))
        {
            Log.Error($"[BattleChannelMessageHandler]: アクションコードはまだ登録されていない： {actionCode}");
            return;
        }

        if (!messageListener.TryConvertMessage(message, out var record, out var error))
        {
            Log.Error($"[BattleChannelMessageHandler]: サーバからのメッセージをコンバート出来ない。ActionCode: {actionCode}, JsonData: {message.RawJson}, Error: {error}");
            return;
        }

        // A record without a status passes; only a status that names another result stops it.
        if (record.Status is { Result: not ServerResult.Success } status)
        {
            Log.Error($"[BattleEventHandler]: サーバーエラー： ActionCode：{status.ActionCode} はResult：'{status.Result}'を返しました（'０'が期待されました）");
            return;
        }

        // Later code relies on this check when it uses NextPhase without testing it for null.
        if (record.Battle is not { NextPhase: { } nextPhase, NextStep: { } nextStep } battle)
        {
            Log.Error($"[BattleChannelMessageHandler]: {actionCode} does not say where the battle stands.");
            return;
        }

        BattleManager.Instance?.BattleLog.AddRange(record.BattleHistoryData ?? []);
        // The answer follows from the step named in the message, not from the code it came under:
        // "TurnEndStep" gives TurnEndEffectComplete. An unlisted step is still played, with
        // Unknown as its answer.
        if (!sendActionCodeDict.TryGetValue(nextStep, out var sendActionCode))
        {
            Log.Warning($"[BattleChannelMessageHandler]: NextStepに対応するActionCodeが存在しません NextStep: {nextStep}");
            sendActionCode = ActionCode.Unknown;
        }

        if (doLogging)
            Log.Info($"[BattleEventHandler]: Received Event: {actionCode},  ClientStatus: {record.ClientStatus},  ActionUserId: {record.ActionUserId},  OriginCode: {(int?)record.Debug?.OriginCode ?? -1}");

        // Comes before the step, so the listener has changed phase when the step arrives. Two
        // ready messages in the same phase announce it once; a waiting one leaves the change to
        // the next ready one.
        if (record.ClientStatus == ClientStatus.Ready && battleInitialized && nextPhase != currentPhaseName)
        {
            listener.ReceiveEvent(new RequestPhaseChangeData(nextPhase));
            currentPhaseName = nextPhase;
        }

        messageListener.TriggerEvent(new EventData(record.ClientStatus, record, record.ActionUserId, battle, sendActionCode));
    }

    /// <summary>
    /// A waiting message starts no step whose end would ask for the next one, so a spectator has to
    /// ask here or the battle would stall. The request is kept if the connection is gone.
    /// </summary>
    private static void AskForNextMessage()
    {
        if (BattleConnectManager.IsWatching)
            RequestBuilder.Battle?.SimpleMessage(ActionCode.WatchingNextResponse, true, false);
    }

    private void Register<T>(ActionCode actionCode, GameBattleEvent battleEvent)
        where T : ReceiveBaseData, new()
        => messageListeners[actionCode] = new MessageListener<T>(battleEvent, SendEventIfReady);

    private void SendEventIfReady(GameBattleEvent battleEvent, EventData eventData)
    {
        if (eventData.ClientStatus == ClientStatus.Ready)
        {
            SendStep(battleEvent, eventData);
            SendUnlock(eventData);
        }
        else
        {
            listener.ReceiveEvent(new BattleStepWaitEventData(eventData.BattleData.NextPhase!, eventData.ActionUserId));
            SendUnlock(eventData);
            AskForNextMessage();
        }
    }

    /// <summary>
    /// Unlike the other steps, a waiting placing sends no wait event, only the unlock if there is
    /// one.
    /// </summary>
    private void StartPlacing(GameBattleEvent battleEvent, EventData eventData)
    {
        if (eventData.ClientStatus == ClientStatus.Ready)
        {
            if (!battleInitialized)
            {
                battleInitialized = true;
                // Stored here because the phase check has already been passed over for this
                // message; otherwise the next ready message would announce the same phase again.
                currentPhaseName = eventData.BattleData.NextPhase!;
                listener.ReceiveEvent(new InitializeBattleEventData(currentPhaseName));
            }

            SendStep(battleEvent, eventData);
        }
        else
        {
            AskForNextMessage();
        }

        SendUnlock(eventData);
    }

    private void SendStep(GameBattleEvent battleEvent, EventData eventData) =>
        listener.ReceiveEvent(new BattleEventData(battleEvent, eventData.ActionUserId, eventData.ReceiveData, eventData.SendActionCode));

    /// <summary>
    /// Runs after the step or wait event, whatever the client status, and does nothing unless the
    /// record asks for it.
    /// </summary>
    private void SendUnlock(EventData eventData)
    {
        if (eventData.ReceiveData.IsUnlock)
            listener.ReceiveEvent(new BattleUnlockEventData(eventData.BattleData.NextPhase!, eventData.ActionUserId));
    }
}
