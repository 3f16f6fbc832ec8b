/*
 * Numbers the kinds of battle message, as Envelopes.Make writes them into action_code.
 * StepMessages pairs most step codes with the answer code that the step awaits, so the two have to
 * be kept in agreement there. The pairs follow no fixed offset: 1006 awaits 6, but 1001 awaits 3,
 * 1012 awaits 11 and 1027 awaits 13.
 */
namespace Server.Battle.Wire;

/// <summary>The kinds of battle message. Below 20 the steps' answers, from 1001 the steps.</summary>
internal static class ActionCode
{
    public const int GameStart = 1;
    public const int BattleReady = 2;
    public const int TargetPlacing = 3;
    public const int SendCemeteryComplete = 5;
    public const int PlacingComplete = 6;
    public const int RankupComplete = 7;
    public const int CardOpenComplete = 8;
    public const int VanishComplete = 9;
    public const int SkillTarget = 11;
    public const int SkillEffectComplete = 12;
    public const int UnitAction = 13;
    public const int DialogueComplete = 15;
    public const int SkillEndCheckComplete = 16;
    public const int TurnEndComplete = 19;
    public const int RequestDisconnect = 90;
    /// <summary>
    /// Sent for Step.Ended with the results in its body; it is a step's message despite its low
    /// number, and awaits no answer.
    /// </summary>
    public const int BattleResult = 91;
    public const int CheckHeartbeat = 96;
    public const int GiveUp = 97;
    public const int Disconnect = 98;
    public const int WatchingInitialResponse = 101;
    public const int WatchingNextResponse = 102;
    public const int WatchingTerminate = 109;
    public const int NpcInvite = 111;
    public const int Emote = 131;
    /// <summary>
    /// Stands for two steps: Step.TurnBegan, which awaits TargetPlacing, and Step.BattleJoined,
    /// which awaits nothing. The code alone therefore does not tell whether an answer is due.
    /// </summary>
    public const int PlacingStart = 1001;
    public const int InvokeSendCemetery = 1003;
    public const int InvokeRankup = 1004;
    public const int InvokeCardOpen = 1005;
    public const int InvokePlacing = 1006;
    public const int InvokeVanish = 1007;
    public const int TargetSkill = 1012;
    public const int InvokeSkill = 1013;
    public const int TurnEnd = 1014;
    public const int InvokeDialogue = 1015;
    public const int SkillEndCheck = 1016;
    public const int SelectAction = 1027;
    public const int RoomWait = 1090;
    public const int Reconnect = 1091;
    public const int ReturnRoomJoin = 1092;
    public const int MatchingStarted = 1122;
    public const int MatchingSuccess = 1123;
    public const int MatchingFailed = 1124;
    public const int WatchingConnect = 2000;
    public const int WatchingPending = 2001;
    public const int RequestRerendering = 9003;
    public const int RoomDataLost = 9004;
}
