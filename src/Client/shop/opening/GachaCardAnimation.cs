using System.Collections;
using System.Numerics;
using Brannock.Sound;
using Brannock.Utility;
using Engine;
using Game.Cards;

/// <summary>One slot of a pack, with the card or shield that lies in it.</summary>
public sealed class GachaCardAnimation : Component
{
    private const int NOMAL = 1;
    private const int RARE = 2;

    private static readonly Dictionary<CardRarity, string> chimes = new() { [CardRarity.R] = "pack_copper", [CardRarity.SR] = "pack_silver", [CardRarity.LR] = "pack_gold" };

    [Fill]
    private Animator Animator;

    /// <summary>Takes the touches; the card moves apart from it.</summary>
    [Fill]
    private Quad3D Collider;

    [Fill]
    private SceneObject Holder;

    [Fill]
    private CardImageBase CardImage2D, ShieldImage2D;

    [Fill]
    private LPImage2D LPImage2D;

    [Fill]
    private GachaCardEffect CardEffects;

    [Fill]
    private GachaShieldEffect ShieldEffects;

    /// <summary>Where a rare card is held up to the player, seen from the middle of the table.</summary>
    [Fill]
    private Vector3 showPoint;

    public UICardData Card { get; private set; }

    /// <summary>Whether its turning is an event of its own.</summary>
    public bool IsRare => Card.Rarity is CardRarity.SR or CardRarity.LR;

    /// <summary>How far the card is on its way from the slot to where it is held up, from 0 to 1.</summary>
    [Fill]
    public float Lift
    {
        get;
        set
        {
            field = value;
            if (Card is not null)
                Holder.Transform.Position = Vector3.Lerp(Transform.Position, SceneObject.Parent!.Transform.ToWorld(showPoint), value);
        }
    }

    private GachaSlotEffect Effects => Card.Type == CardType.Shield ? ShieldEffects : CardEffects;

    public void SetGachaImage(UICardData card)
    {
        Card = card;
        var image = card.Type == CardType.Shield ? ShieldImage2D : CardImage2D;
        image.SceneObject.SetActive(true);
        image.LoadCard(card, null);
        if (card.Type == CardType.Shield)
            LPImage2D.LoadLP(card.MaxLife, false);
        Effects.SceneObject.SetActive(true);
        Effects.SetActiveCardWait(card is { CardEffect: CardEffect.Hologram, Rarity: >= CardRarity.SR });
    }

    public void SetActiveCollider(bool active) => Collider.Enabled = active;

    /// <summary>Lets a rare card shine until it is its turn to be turned.</summary>
    public void Announce() => Effects.SetActiveCardWait(true);

    /// <summary>Turns the card face up.</summary>
    public IEnumerator Turn()
    {
        if (IsRare)
            Effects.SetActiveCardWait(false);
        else
            Effects.SetActiveCardTrunList(Card.Rarity, true);
        SoundManager.Instance?.PlaySE("pack_turn");
        if (chimes.TryGetValue(Card.Rarity, out var chime))
            SoundManager.Instance?.PlaySE(chime);
        Animator.SetNumber("Mekuri", IsRare ? RARE : NOMAL);
        yield return new WaitForAnimationByName(Animator, "End", 0, 0);
        Effects.SetActiveCardEndList(Card.Rarity, true);
    }
}
