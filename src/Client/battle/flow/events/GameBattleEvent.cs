/// <summary>The step that a battle message asks for.</summary>
public enum GameBattleEvent
{
    Unknown = -1,
    BattleReady = 0,
    TargetPlacingStep = 1,
    InvokePlacingStep = 2,
    InvokeRankup = 3,
    InvokeCardOpenStep = 4,
    SendCemeteryStep = 5,
    TurnEndStep = 6,
    SkillTargetStep = 7,
    SkillInvokeStep = 8,
    SelectActionStep = 9,
    VanishMagicCardStep = 10,
    BattleResult = 11,
    InvokeDialogue = 12,
    SkillEndCheck = 13,

    /// <summary>The server passes on that a player has placed; there is nothing to play.</summary>
    PlayerFinishedPlacing = 14,

    /// <summary>The server passes on that a player has finished a step; there is nothing to play.</summary>
    EffectCompleteMessage = 15,
}
