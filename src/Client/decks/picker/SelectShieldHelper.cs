/*
 * Sets a shield's copies in the deck against two bounds: those of its base id against the limit,
 * those of its master id against the owned Count. The manager is asked during construction, so its
 * Instance must exist by then.
 */
using Game.Cards;
using Game.CardScroller;

namespace Game.DeckEdit;

/// <summary>A shield of the picker, with its counts as they were when its cell was bound.</summary>
public sealed class SelectShieldHelper(IShield shield) : ScrollShieldHelper(shield), IDeckShare
{
    public int CountInDeckByMasterId { get; } = Manager.GetDeckShieldCountByMasterId(shield.MasterShieldId);

    public int CountInDeckByBaseId { get; } = Manager.GetUIShieldCountInDeckByBaseId(shield.BaseId);

    public int DeckLimit { get; } = Manager.GetShieldLimitInDeck();

    public override bool IsGrayscale => false;

    public override int DisplayCount => CountInDeckByMasterId;

    public bool IsDeckLimit => CountInDeckByBaseId >= DeckLimit;

    public bool HasEnableShield => Count > CountInDeckByMasterId;

    /// <summary>
    /// Owning 2 with both in the deck masks the shield even under a limit of 3.
    /// </summary>
    public bool IsMask => IsDeckLimit || !HasEnableShield;

    private static DeckEditManager Manager => DeckEditManager.Instance!;
}
