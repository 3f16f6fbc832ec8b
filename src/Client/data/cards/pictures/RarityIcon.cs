using Engine;

namespace Game.Cards;

/// <summary>Makes the picture on its object the sign of a rarity.</summary>
public class RarityIcon : Component
{
    private Picture? image;

    public void SetImage(CardRarity rarity) => CardImageManager.Instance?.SetRarityIcon(this, rarity);

    public void SetSprite(Sprite? sprite) => image?.Sprite = sprite;

    protected override void OnCreated() => image = GetComponent<Picture>();
}
