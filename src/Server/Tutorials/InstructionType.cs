namespace Server.Tutorials;

/// <summary>What a step makes the game do, as far as the guides use it. A step also allows a control by the number of its <see cref="Point"/>.</summary>
internal enum InstructionType
{
    HoldControls = 1,
    Scene = 100,
    ArrowOnScreen = 200,
    ArrowInField = 201,
    FrameInField = 203,
    PauseBattle = 300,
    Darken = 1038,

    // These stay bright in the dark.
    OwnField = 1039,
    OtherField = 1040,
    OwnLife = 1041,
    OtherLife = 1042,
    OwnSp = 1043,
    OtherSp = 1044,
    OwnShields = 1045,
    OtherShields = 1046,
    Hand = 1047,

    OpenHand = 1050,
    CloseHand = 1051,
    GoToBattle = 2000,
    LeaveBattle = 2001,
    Save = 3000,
    End = 3001,
    Lock = 3002,
}
