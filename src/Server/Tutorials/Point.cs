namespace Server.Tutorials;

/// <summary>The moments that the game reports, as far as the guides use them.</summary>
internal enum Point
{
    AtOnce = 0,

    /// <summary>The result's button; nothing else raises it.</summary>
    ResultLeft = 1,
    SceneTold = 100,
    CardAsked = 200,
    RevivalAsked = 201,
    SummonAsked = 202,
    ActionAsked = 203,
    TargetAsked = 204,
    Result = 205,
    CardsOpened = 207,

    /// <summary>Those of the other elements follow at every second number.</summary>
    LightRaised = 1001,
    CardTapped = 1009,
    SetPressed = 1011,
    SummonPressed = 1012,
    RevivalPressed = 1013,
    TargetPressed = 1015,
    SummonTileTapped = 1023,
    ActionChosen = 1024,
    TargetTapped = 1025,
    FallenTapped = 1026,
    NoCardConfirmed = 1027,
    BattleShown = 2000,
    BattleLeft = 2001,
}
