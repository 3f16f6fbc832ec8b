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

    public void SetActiveWait(bool active) => CardWait.SetActive(active);

    public void ShowTurn(CardRarity rarity) => CardTrunList[rarity == CardRarity.R ? 1 : 0].SetActive(true);

    public void ShowEnd(CardRarity rarity) => CardEndList[rarity is >= CardRarity.R and <= CardRarity.LR ? rarity - CardRarity.HN : 0].SetActive(true);
}
