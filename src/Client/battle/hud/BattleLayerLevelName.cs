/// <summary>The layers of a battle's HUD, from back to front.</summary>
public enum BattleLayerLevelName
{
    Back = 0,
    Center = 1,

    /// <summary>The windows of cards, and the card that is dragged out of one.</summary>
    CardWindow = 2,
    Front = 3,

    /// <summary>The banners of turns and phases.</summary>
    Display = 4,

    /// <summary>What covers the battle: its start, dialogues and the result.</summary>
    Overlay = 5,
    Overlay2 = 6,
    MaxLayer = 7,
}
