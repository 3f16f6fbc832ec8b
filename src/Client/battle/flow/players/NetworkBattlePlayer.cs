/*
 * Represents the opponent through the same interface as the own player, with levels that change
 * only through UpdateCurrentPoint. The checks say yes, and buying or taking back a point reports
 * success without touching levels or SP.
 */
using Game.Cards;

namespace Game.Battle;

/// <summary>The opponent, who is known only from what the server tells. Their choices are made elsewhere.</summary>
public sealed class NetworkBattlePlayer(int playerBattleId, string playerOpenId) : BattlePlayerBase(playerBattleId, playerOpenId)
{
    private readonly NetworkElementLevelHandler[] elementLevelHandlers = [.. Elements.Select(element => new NetworkElementLevelHandler(element))];

    public override PlayerControl Control => PlayerControl.HumanOther;

    public override IReadOnlyList<IElementLevelHandler> GetAllElements() => elementLevelHandlers;

    public override bool IsIncrementElementLevel(Element element) => true;

    public override bool IsDecrementElementLevel(Element element) => true;

    public override bool IncrementElementLevel(Element element) => true;

    public override bool DecrementElementLevel(Element element) => true;

    /// <summary>
    /// Unlike the other calls this one is refused, so callers must make sure that they hold the own
    /// player before they reset a placing.
    /// </summary>
    public override void ResetElementPoints() => throw new InvalidOperationException("ResetElementPoints() called on a network controlled player");

    public override void CommitAllElementLevels()
    {
        // The opponent's points arrive committed.
    }

    public override bool CanAffordCard(ICard card, int addPlayerSp) => true;

    public override bool CanRevivalCard(ICard card) => true;
}
