using Engine;

namespace Game.Cards;

/// <summary>The pictures that make up a card; a card shares them with its clones.</summary>
public sealed class CardSprite
{
    private readonly Dictionary<CardSpriteType, SpriteData> loadSpriteDict = [];

    /// <param name="loadSpriteKey">The pictures that are wanted, as flags of <see cref="CardSpriteType"/>.</param>
    public CardSprite(int loadSpriteKey)
    {
        foreach (var type in Enum.GetValues<CardSpriteType>())
        {
            if ((loadSpriteKey & (int)type) != 0)
                loadSpriteDict.Add(type, new SpriteData());
        }
    }

    /// <summary>Whether every load has ended, one way or the other.</summary>
    public bool IsLoaded => loadSpriteDict.Values.All(data => data.IsLoaded);

    public Sprite? GetSprite(CardSpriteType key) => loadSpriteDict[key].Sprite;

    public sealed class SpriteData
    {
        public bool IsLoaded { get; private set; }

        public Sprite? Sprite { get; private set; }

        public bool IsLoadError => IsLoaded && Sprite is null;

        public void SetSprite(Sprite? sprite)
        {
            Sprite = sprite;
            IsLoaded = true;
        }
    }
}
