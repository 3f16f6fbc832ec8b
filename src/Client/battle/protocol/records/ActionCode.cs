namespace Requests;

/// <summary>
/// What a battle message is about. Below 1000 it is mostly something that a player has done, from 1000 on a step that the server asks for,
/// and from 9000 on trouble.
/// </summary>
public enum ActionCode
{
    /// <summary>Of records whose code is not settled; they are never sent.</summary>
    _TBD = -100,

    /// <summary>Answers a step that the game does not know.</summary>
    Unknown = -1,
    Connect = 0,
    GameStart = 1,

    /// <summary>The battle scene is loaded.</summary>
    BattleReady = 2,
    TargetPlacing = 3,
    SendCemeteryEffectComplete = 5,
    RevivalEffectComplete = 6,
    RankupEffectComplete = 7,
    CardOpenEffectComplete = 8,
    VanishMagicCardComplete = 9,
    SkillTargetSend = 11,
    SkillEffectComplete = 12,
    UnitActionCommandSend = 13,
    DialogueComplete = 15,
    SkillEndCheckComplete = 16,
    TurnEndEffectComplete = 19,

    /// <summary>Sent before the game builds its battle anew.</summary>
    RequestDisconnect = 90,
    BattleResult = 91,
    ForceDraw = 94,
    ForceWin = 95,
    CheckHeartbeat = 96,
    Givup = 97,

    /// <summary>A player has lost the connection or found it again.</summary>
    Disconnect = 98,
    WatchingInitialResponse = 101,
    WatchingNextResponse = 102,
    WatchingTerminateReplay = 109,
    NpcInvite = 111,
    MatchingJoin = 121,
    MatchingNpcInvite = 122,
    Emote = 131,

    PlacingStart = 1001,
    InvokeSendCemetery = 1003,
    InvokeRankup = 1004,
    InvokeCardOpen = 1005,
    InvokePlacing = 1006,
    InvokeMagicCardVanish = 1007,
    InvokeSetOrder = 1011,
    TargetSkill = 1012,
    InvokeSkill = 1013,
    TurnEnd = 1014,
    InvokeDialogue = 1015,
    SkillEndCheck = 1016,
    BeginOpenSkill = 1021,
    EndOpenSkill = 1022,
    BeginStartSkill = 1023,
    EndStartSkill = 1024,
    BeginAutoSkill = 1025,
    EndAutoSkill = 1026,
    SelectAction = 1027,
    BeginAction = 1028,
    EndAction = 1029,
    BeginPassiveSkill = 1030,
    EndPassiveSkill = 1031,

    /// <summary>A player has come into the room.</summary>
    RoomWait = 1090,
    Reconnect = 1091,

    /// <summary>The guest has left the room.</summary>
    ReturnRoomJoin = 1092,
    MatchingStarted = 1122,
    MatchingSuccess = 1123,
    MachingCloseRequest = 1124,
    MachingUnexpectedError = 1129,
    MachingRelaySendError = 1190,

    WatchingConnect = 2000,
    WatchingPending = 2001,
    WatchingNodata = 2009,

    UnexpectedError = 9000,
    ParamError = 9001,
    RelaySendError = 9002,

    /// <summary>The server wants the game to build its battle anew.</summary>
    RequestRerendering = 9003,
    RoomDataLost = 9004,
    UnderMaintenance = 9600,
}
