using Engine;
using Game.Cards;
using Requests;

namespace Game.Battle;

/// <summary>
/// Says everything that the player says in a battle. A spectator answers nothing: they ask for the next message instead, once for each
/// that has come, and not while they have paused.
/// </summary>
public sealed class BattleRequests(BattleWebSocketChannel channel, int userId, long roomId)
{
    // What could not leave because the connection was gone, and what waits for the end of a pause.
    private readonly Queue<SendBaseData> faildSendQueue = new();
    private readonly Queue<SendBaseData> watchingSendQueue = new();

    /// <param name="actionCode">Says it all.</param>
    /// <param name="isRecovery">Whether it is kept when there is no connection.</param>
    /// <param name="isWatchingNext">Whether a watching player asks for the next message instead.</param>
    public void SimpleMessage(ActionCode actionCode, bool isRecovery, bool isWatchingNext) =>
        Push(new SimpleSendData(actionCode, userId, roomId), isRecovery, isWatchingNext);

    public void SelectDeck(int deckId, JoinAllow joinAllow) => Push(new SelectDeckSendData(userId, roomId, deckId, joinAllow), false, false);

    public void GameStart() => Push(new GameStartSendData(userId, roomId), false, false);

    /// <summary>The battle scene can take the first step.</summary>
    public void BattleReady() => Push(new BattleReadySendData(userId, roomId), false, true);

    public void NpcInvite(string? npcId) => channel.PushAsync(new NpcInviteSendData(userId, roomId, npcId));

    public void TargetPlacingStepComplete(
        ActionCode actionCode,
        Dictionary<string, int>? elementLevels,
        ICard? placedCard,
        int? summonFieldIndex,
        IReadOnlyList<PlacingCardSendData.RevivalCardData> revivalCards) =>
        Answer(new PlacingCardSendData(actionCode, userId, roomId, elementLevels, placedCard?.Index, summonFieldIndex, revivalCards));

    public void InvokePlacingStepComplete(ActionCode actionCode) => Answer(new CardSetEffectCompleteSendData(actionCode, userId, roomId));

    public void InvokeRankupStepComplete(ActionCode actionCode) => Answer(new RankupEffectCompleteSendData(actionCode, userId, roomId));

    public void InvokeConflictStepComplete(ActionCode actionCode) => Answer(new ConflictEffectCompleteSendData(actionCode, userId, roomId));

    public void VanishMagicCardStepComplete(ActionCode actionCode) => Answer(new VanishMagicCardCompleteSendData(actionCode, userId, roomId));

    public void SendCemeteryStepComplete(ActionCode actionCode) => Answer(new SendCemeteryEffectCompleteSendData(actionCode, userId, roomId));

    public void SelectActionStepComplete(ActionCode actionCode, int skillId) =>
        Answer(new SelectUnitActionSendData(actionCode, userId, roomId, new SelectedActionData(skillId)));

    /// <param name="actionCode">The step's answer.</param>
    /// <param name="targets">None at all when the skill is another player's.</param>
    public void SendSkillTarget(ActionCode actionCode, IReadOnlyList<CardSelectData>? targets) =>
        Answer(new SkillTargetSendData(actionCode, userId, roomId, targets));

    public void InvokeSkillComplete(ActionCode actionCode) => Answer(new SkillEffectCompleteSendData(actionCode, userId, roomId));

    public void TurnEndStepComplete(ActionCode actionCode) => Answer(new TurnEndEffectCompleteSendData(actionCode, userId, roomId));

    public void DialogueStepComplete(ActionCode actionCode) => Answer(new DialogueCompleteSendData(actionCode, userId, roomId));

    public void Giveup() => Push(new GiveupSendData(userId, roomId), false, false);

    public void Emote(int emoteId) => Push(new EmoteSendData(userId, roomId, emoteId), false, false);

    public void CheckHartbeatSendData() => Push(new CheckHartbeatSendData(userId, roomId), false, false);

    /// <summary>Whether the last message has its answer waiting already.</summary>
    public bool IsWatchingAlreadyData() =>
        watchingSendQueue.Concat(faildSendQueue).Any(waiting => waiting.TransactionId == BattleConnectManager.TransactionId);

    /// <summary>Sends what a watching player has asked for during the pause.</summary>
    public void WatchingUnpause()
    {
        if (BattleConnectManager.IsWatching)
            SendAll(watchingSendQueue, "WatchingUnpause");
    }

    /// <summary>Sends what was kept while there was no connection.</summary>
    public void RecoveryStackSendData() => SendAll(faildSendQueue, "Recovery");

    private void Answer(SendBaseData record) => Push(record, true, true);

    private void Push(SendBaseData record, bool isRecovery, bool isWatchingNext)
    {
        var isNext = isWatchingNext && BattleConnectManager.IsWatching;
        if (isNext)
        {
            Log.Info($"Push {(channel.IsOpen ? "" : "faild ")}message converted watching next response. by origin action code = {record.ActionCode}");
            record = new SimpleSendData(ActionCode.WatchingNextResponse, userId, roomId);
        }

        if (channel.IsOpen)
        {
            if (isNext && BattleManager.Instance is { Watching.IsPause: true })
                Keep(record, watchingSendQueue);
            else
                channel.Push(record);
        }
        else if (isRecovery)
        {
            Keep(record, faildSendQueue);
        }
    }

    /// <summary>One answer for each message is enough.</summary>
    private void Keep(SendBaseData record, Queue<SendBaseData> queue)
    {
        if (!IsWatchingAlreadyData())
            queue.Enqueue(record);
    }

    private void SendAll(Queue<SendBaseData> queue, string reason)
    {
        while (queue.TryDequeue(out var record))
        {
            Log.Info($"{reason} Send data ActionCode = {record.ActionCode}");
            channel.Push(record);
        }
    }
}
