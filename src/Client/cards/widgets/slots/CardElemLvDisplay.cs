/*
 * Writes a card's level as text and picks its element's sprite from the set that the template
 * fills.
 */
using Engine;

namespace Game.Cards;

/// <summary>A card's element and level, laid over its picture.</summary>
public sealed class CardElemLvDisplay : Component
{
    [Fill]
    public Picture? ElemImage;

    [Fill]
    public Label? ElemLvText;

    [Fill]
    public ElemSprite Sprites = new();

    public void Setup(ICard card)
    {
        ElemLvText?.Text = $"{card.Level}";
        // Runs only when ElemImage is there, so the last arm can read it. An element outside the
        // four keeps the present sprite, while one whose sprite is unset sets null.
        ElemImage?.Sprite = card.Element switch
        {
            Element.Light => Sprites.Light,
            Element.Dark => Sprites.Dark,
            Element.Fire => Sprites.Fire,
            Element.Water => Sprites.Water,
            _ => ElemImage.Sprite,
        };
    }

    public void Show(bool value) => SceneObject.SetActive(value);

    [Fill]
    public sealed class ElemSprite
    {
        public Sprite? Light { get; set; }

        public Sprite? Dark { get; set; }

        public Sprite? Fire { get; set; }

        public Sprite? Water { get; set; }
    }
}
