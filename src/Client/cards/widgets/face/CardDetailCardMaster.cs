using System.Numerics;
using Engine;

namespace Game.Cards;

/// <summary>The face of one card or shield in a detail view: art, name and numbers. A template has only the parts that its users fill.</summary>
public class CardDetailCardMaster : Component
{
    [Fill]
    public SceneObject? CardNumObj;

    [Fill]
    public Label? CardNumText, CardNameText, CardCategoryText, CardType1Text, CardType2Text;

    [Fill]
    public Label? CardLvText, CardHpText, CardAtkText, CardDefText, CardAgiText, CardRangeText, LpText;

    /// <summary>Holds what only units have.</summary>
    [Fill]
    public SceneObject? UnitNumbers;

    /// <summary>Says what a starter's printing is, to a player who has it.</summary>
    [Fill]
    public SceneObject? StarterNote;

    [Fill]
    public Label? CardDescriptionText, CardCvText, CardIllustrationText;

    [Fill]
    public CardImageUI? CardImage;

    [Fill]
    public LPImageUI? LPImage;

    [Fill]
    public Picture? RarityImage, ElementLineBaseImage, ElementImage;

    /// <summary>From N to EX.</summary>
    [Fill]
    public List<Sprite> RaritySpriteList = [];

    /// <summary>In the order of the elements.</summary>
    [Fill]
    public List<Sprite> ElementLineBaseSpriteList = [], ElementSpriteList = [];

    [Fill]
    public RarityIcon? RarityIcon;

    /// <summary>How far <see cref="CardNumObj"/> moves for each further digit.</summary>
    [Fill]
    public int CardStringSize = -53;

    /// <summary>Fills the whole face with a card as the catalogue has it: grey when the player owns none. Calls back once the art shows.</summary>
    public void Display(ICardAdapter card, int owned, Action? onLoaded)
    {
        SetCardNameText(card.Name);
        SetCardNumText(owned);
        SetCardCategoryText(GameUtility.GetCardTypeText(card.Type));
        SetCardType1Text(GameUtility.GetTribe1Text(card.Tribe1));
        SetCardType2Text(GameUtility.GetTribe2Text(card.Tribe2));
        SetCardLvText(card.Level);
        UnitNumbers?.SetActive(card.Type != CardType.Spell);
        SetCardHpText($"{card.MaxHp}");
        SetCardAtkText($"{card.Atk}");
        SetCardDefText($"{card.Def}");
        SetCardAgiText($"{card.Agi}");
        SetCardRangeText($"{card.Range}");
        SetRaritySprite(card.Rarity);
        SetElementSprite(card.Element);
        SetElementLineBaseSprite(card.Element);
        SetCardIconSprite(new UICardData(card), owned < 1, onLoaded);
    }

    /// <summary>Fills the whole face with a shield, like <see cref="Display"/>.</summary>
    public void DisplayShield(UICardData shield, int owned, Action? onLoaded)
    {
        SetCardNameText(shield.Name);
        SetCardNumText(owned);
        SetLpText(shield.MaxLife);
        SetRaritySprite(shield.Rarity);
        RarityIcon?.SetImage(shield.Rarity);
        SetCardIconSprite(shield, owned < 1, onLoaded);
    }

    public void SetCardNumText(int num) => SetCardNumText(OwnedCount.Text(num));

    public void SetCardNumText(string text) => CardNumText?.Text = text;

    /// <summary>Writes the bare number, and makes room for its digits.</summary>
    public void SetCardNum(int cardNum)
    {
        var text = $"{(CardNumObj is null ? cardNum : Math.Min(cardNum, OwnedCount.Most))}";
        CardNumObj?.Transform.LocalPosition += new Vector3(CardStringSize * (text.Length - 1), 0, 0);
        SetCardNumText(text);
    }

    public void SetCardNameText(string text) => CardNameText?.Text = text;

    public void SetCardCategoryText(string text) => CardCategoryText?.Text = text;

    public void SetCardType1Text(string text) => CardType1Text?.Text = text;

    public void SetCardType2Text(string text) => CardType2Text?.Text = text;

    public void SetCardLvText(string text) => CardLvText?.Text = text;

    public void SetCardLvText(int level) => SetCardLvText($"{level}");

    public void SetCardHpText(string text) => CardHpText?.Text = text;

    public void SetCardAtkText(string text) => CardAtkText?.Text = text;

    public void SetCardDefText(string text) => CardDefText?.Text = text;

    public void SetCardAgiText(string text) => CardAgiText?.Text = text;

    public void SetCardRangeText(string text) => CardRangeText?.Text = text;

    public void SetCardDescriptionText(string text) => CardDescriptionText?.Text = text;

    public void SetCardCvText(string text) => CardCvText?.Text = text;

    public void SetCardIllustrationText(string text) => CardIllustrationText?.Text = text;

    public void SetLpText(string text) => LpText?.Text = text;

    public void SetLpText(int life) => SetLpText($"{life}");

    /// <summary>Loads the art. The count and a shield's life appear together with it.</summary>
    public void SetCardIconSprite(UICardData card, bool grayscale, Action? callback)
    {
        var gauge = card.Type == CardType.Shield ? LPImage : null;
        StarterNote?.SetActive(card.IsBeginner && !grayscale);
        CardNumText?.SceneObject.SetActive(false);
        gauge?.Color = default;
        gauge?.LoadLP(card.MaxLife, grayscale);
        CardImage!.LoadCard(card, grayscale, () =>
        {
            gauge?.Color = Color.White;
            CardNumText?.SceneObject.SetActive(true);
            callback?.Invoke();
        });
    }

    /// <summary>A face without a picture does nothing, and does not call back.</summary>
    public void SetCardIconSprite(ICard card, bool grayscale, Action? callback)
    {
        if (CardImage is not null)
            SetCardIconSprite(new UICardData(card), grayscale, callback);
    }

    /// <inheritdoc cref="SetCardIconSprite(ICard, bool, Action?)"/>
    public void SetCardIconSprite(IShield shield, bool grayscale, Action? callback)
    {
        if (CardImage is not null)
            SetCardIconSprite(new UICardData(shield), grayscale, callback);
    }

    public void SetCardIconSprite(CardImageBase cardImage) => CardImage?.SetCardImage(cardImage);

    public void SetCardIconSprite(CardImageBase cardImage, LPImageBase lpImage)
    {
        SetCardIconSprite(cardImage);
        LPImage?.SetLPImage(lpImage);
    }

    public void SetRaritySprite(CardRarity cardRarity) => Choose(RarityImage, RaritySpriteList, cardRarity - CardRarity.N);

    public void SetElementSprite(Element element) => Choose(ElementImage, ElementSpriteList, (int)element);

    public void SetElementLineBaseSprite(Element element) => Choose(ElementLineBaseImage, ElementLineBaseSpriteList, (int)element);

    private static void Choose(Picture? image, List<Sprite> sprites, int index)
    {
        if (sprites.ElementAtOrDefault(index) is { } sprite)
            image?.Sprite = sprite;
    }
}
