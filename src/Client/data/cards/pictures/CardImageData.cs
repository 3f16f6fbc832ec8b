namespace Game.Cards;

/// <summary>A whole picture on its way to those who show it.</summary>
public sealed class CardImageData : CardImageDataBase
{
    public ImageComponent Card = new();
    public ImageComponent Frame = new();
}
