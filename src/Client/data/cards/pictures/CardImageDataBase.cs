using Engine;

namespace Game.Cards;

public abstract class CardImageDataBase
{
    /// <summary>What one layer of a picture shows.</summary>
    public sealed class ImageComponent
    {
        public Sprite? Sprite;
        public Material? Material;
    }
}
