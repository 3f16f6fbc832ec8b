/*
 * Reads the deck's counts and limit from DeckEditManager once, when built, so a changed deck needs
 * a new helper. Owned copies are compared by master id, the deck's limit by base id.
 */
using Game.Cards;
using Game.CardScroller;

namespace Game.DeckEdit;

/// <summary>A card of the picker, with its counts as they were when its cell was bound.</summary>
public sealed class SelectCardHelper(ICard card) : ScrollCardHelper(card), IDeckShare
{
    public int CountInDeckByMasterId { get; } = Manager.GetDeckCardCountByMasterId(card.MasterId);

    public int CountInDeckByBaseId { get; } = Manager.GetCardCountInDeckByBaseId(card.BaseId);

    public int DeckLimit { get; } = Manager.GetCardLimitInDeck();

    public override bool IsGrayscale => false;

    public override int DisplayCount => CountInDeckByMasterId;

    /// <summary>
    /// At a limit of 3, two copies of one master id and one of another with the same base id
    /// already reach it.
    /// </summary>
    public bool IsDeckLimit => CountInDeckByBaseId >= DeckLimit;

    public bool HasEnableCard => Count > CountInDeckByMasterId;

    public bool IsMask => IsDeckLimit || !HasEnableCard;

    private static DeckEditManager Manager => DeckEditManager.Instance!;
}
