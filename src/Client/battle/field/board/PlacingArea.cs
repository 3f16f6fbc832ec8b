using System.Numerics;
using Engine;
using Game.Cards;

namespace Game.Battle;

/// <summary>
/// The slot for the one card that a player sets in a turn. Its SP is paid when it is chosen and comes back when the choice is taken back.
/// Once the cards are opened, it shows the card as the placing unit, which waits there for its summon.
/// </summary>
public sealed class PlacingArea : Component
{
    /// <summary>The tag of where a dragged card can be dropped.</summary>
    public const string DropTag = "PlacingArea";

    private IBattlePlayer player;
    private IUnit? setCardAreaUnitUI;
    private Action? setCardAreaCallback;
    private Action? summonCallback;

    [Fill]
    public Transform PlacingCardPosition { get; set; }

    /// <summary>Where a card lies that was dropped on the slot.</summary>
    [Fill]
    public Transform SetAreaPosition { get; set; }

    [Fill]
    public Vector3 PlacingUnitOffset { get; set; }

    /// <summary>Shines while the placing unit is about to act.</summary>
    [Fill]
    public SceneObject OpenSkillEffect { get; set; }

    public ICard? Card { get; private set; }

    public bool HasCard => Card is not null;

    /// <summary>What the player has chosen for this turn and can still take back, until the cards are opened.</summary>
    public ICard? Chosen => Card is { Condition: CardCondition.InDeck } ? Card : null;

    /// <summary>The SP that the chosen card has cost.</summary>
    public int Refund => Chosen?.Master.Level ?? 0;

    public IUnit? PlacingUnit { get; private set; }

    public bool HasUnit => PlacingUnit is not null;

    public void Initialize(IBattlePlayer owner) => player = owner;

    /// <summary>Puts a card in without paying for it.</summary>
    public void SetCard(ICard? card) => Card = card;

    /// <summary>A card of the hand was tapped: it is chosen, taken back, or the player is told why it cannot be set.</summary>
    public void ReserveCard(UICard card)
    {
        if (card.Card is not { } tapped)
            return;
        var isChosen = tapped == Chosen;
        if (!isChosen && !card.IsSelectable)
        {
            ExplainRefusal(tapped);
            return;
        }

        Stage.Current.Service<PointerSystem>().Settle();
        Choose(isChosen ? null : tapped);
    }

    /// <summary>A card was dropped on the slot.</summary>
    public void SetPlacing(ICard card)
    {
        Choose(card);
        setCardAreaUnitUI = ShowCard(setCardAreaUnitUI, card, SetAreaPosition);
        setCardAreaCallback?.Invoke();
    }

    public void CancelPlacingSet()
    {
        if (Chosen is null)
            GameLog.ErrorOutput("[PlacingArea] キャンセル対象のカードが存在しません");
        else
            Choose(null);
    }

    /// <summary>Hides the picture of a dropped card; the card stays chosen.</summary>
    public void ClearPlacingCard() => setCardAreaUnitUI?.Hide();

    public void RemoveUnit(bool removeCard)
    {
        PlacingUnit?.Remove();
        PlacingUnit = null;
        if (removeCard)
            Card = null;
    }

    /// <summary>Shows the chosen card, if there is one, as the placing unit.</summary>
    public void PlacingSummonUnit()
    {
        if (Card is null)
            return;
        PlacingUnit = ShowCard(PlacingUnit, Card, PlacingCardPosition);
        SetUnitDefaultPosition();
        ClearPlacingCard();
    }

    /// <summary>Whether the chosen card is still covered by the player's element level and SP.</summary>
    public bool CanPlacingSummon() => Chosen is { } card && ElementPoints(card) >= card.Level && player.SP.Value >= 0;

    public Vector3 GetUnitDefaultPosition() => PlacingCardPosition.Position + PlacingUnitOffset;

    public void SetUnitDefaultPosition() => PlacingUnit?.SetPosition(GetUnitDefaultPosition());

    public void ReleasePlacingUnit() => PlacingUnit?.Show();

    public void DoPlacingUnit() => PlacingUnit?.Hide();

    /// <param name="callback">Runs when a card has been dropped on the slot.</param>
    public void SetCardAreaListener(Action? callback) => setCardAreaCallback = callback;

    /// <param name="callback">Runs at <see cref="SummonCommit"/>.</param>
    public void SummonListener(Action? callback) => summonCallback = callback;

    public void SummonCommit() => summonCallback?.Invoke();

    public void ActiveOpenSkillEffect() => OpenSkillEffect.SetActive(true);

    public void InactiveOpenSkillEffect() => OpenSkillEffect.SetActive(false);

    private static IUnit ShowCard(IUnit? picture, ICard card, Transform place)
    {
        if (picture is null)
            picture = UnitFactory.CreateUnitUI(card);
        else
            picture.Initialize(card);
        picture.SceneObject.SetParent(place.SceneObject);
        picture.SceneObject.Transform.AnchoredPosition3D = default;
        picture.Show();
        return picture;
    }

    /// <summary>Null takes the choice back. The slot changes before the SP does, since the hand looks at it whenever the SP changes.</summary>
    private void Choose(ICard? card)
    {
        var refund = Refund;
        ClearPlacingCard();
        Card = card;
        player.AddSP(refund);
        player.PaySP(Refund);
    }

    private void ExplainRefusal(ICard card)
    {
        var term = ElementPoints(card) < card.Master.Level ? "Battle/Battle_not_selectable_card_element"
            : player.SP.Value < card.Master.Level ? "Battle/Battle_not_selectable_card_sp"
            : null;
        if (term is not null)
            BattleUI.Instance!.AlertMessage.ShowMessage(Localization.Get(term));
    }

    private int ElementPoints(ICard card) => player.GetElement(card.Element)?.TotalPoints ?? 0;
}
