using Engine;
using Game.Cards;

/// <summary>The lights of a slot. Each plays by itself once it is switched on.</summary>
public abstract class GachaSlotEffect : Component
{
    /// <summary>Shines around a card that lies face down and promises much.</summary>
    [Fill]
    private SceneObject CardWait;

    /// <summary>For all that are not rare, and for R.</summary>
    [Fill]
    private List<SceneObject> CardTrunList = [];

    /// <summary>What stays around a turned card: for all others, and for R, SR and LR.</summary>
    [Fill]
    private List<SceneObject> CardEndList = [];

    public void SetActiveCardWait(bool active) => CardWait.SetActive(active);

    public void SetActiveCardTrunList(CardRarity rarity, bool active) => CardTrunList[rarity == CardRarity.R ? 1 : 0].SetActive(active);

    public void SetActiveCardEndList(CardRarity rarity, bool active) =>
        CardEndList[rarity is >= CardRarity.R and <= CardRarity.LR ? rarity - CardRarity.HN : 0].SetActive(active);
}
