using System.Collections;
using Engine;
using Game.Const;

namespace Game.Cards;

/// <summary>The pictures that make up a card; a card shares them with its clones.</summary>
public sealed class CardSprite
{
    private static readonly CardSpriteType[] types = Enum.GetValues<CardSpriteType>();

    private readonly Dictionary<CardSpriteType, SpriteData> loadSpriteDict = [];

    /// <param name="loadSpriteKey">The pictures that are wanted, as flags of <see cref="CardSpriteType"/>.</param>
    public CardSprite(int loadSpriteKey)
    {
        foreach (var type in types)
        {
            if ((loadSpriteKey & (int)type) != 0)
                loadSpriteDict.Add(type, new SpriteData());
        }
    }

    /// <summary>Whether every load has ended, one way or the other.</summary>
    public bool IsLoaded => loadSpriteDict.Values.All(data => data.IsLoaded);

    public Sprite? GetSprite(CardSpriteType key) => loadSpriteDict[key].Sprite;

    public void LoadSprite(ICard cardData, Action? callback) => LoadSprite(cardData, _ => callback?.Invoke());

    /// <param name="cardData">The card whose pictures are wanted.</param>
    /// <param name="callback">Learns in a later frame whether all of them are there.</param>
    public void LoadSprite(ICard cardData, Action<bool>? callback)
    {
        if (loadSpriteDict.TryGetValue(CardSpriteType.Card, out var card))
            GameUtility.LoadCardSprite(CardType.Unit, cardData.MasterId, null, card.SetSprite);
        if (loadSpriteDict.TryGetValue(CardSpriteType.Element, out var element))
            GameUtility.LoadSprite(AssetBundleConst.CardAccessory.BundleName, AssetBundleConst.CardAccessory.GetElementName(cardData.Element), element.SetSprite);
        if (loadSpriteDict.TryGetValue(CardSpriteType.Frame, out var frame))
            GameUtility.LoadSprite(AssetBundleConst.CardAccessory.BundleName, AssetBundleConst.CardAccessory.GetFlameName(cardData.Rarity), frame.SetSprite);
        CardImageManager.Instance?.StartTask(WaitUntilLoaded(callback));
    }

    private IEnumerator WaitUntilLoaded(Action<bool>? callback)
    {
        while (!IsLoaded)
            yield return null;
        callback?.Invoke(!loadSpriteDict.Values.Any(data => data.IsLoadError));
    }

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
