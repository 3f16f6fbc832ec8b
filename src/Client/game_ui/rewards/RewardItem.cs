using Engine;
using Game.Cards;
using Game.Items;

/// <summary>A cell that shows a reward. It can be filled again at any time.</summary>
public class RewardItem : Component
{
    /// <summary>The small picture of any reward.</summary>
    [Fill]
    protected Picture? squareImage;

    [Fill]
    protected Picture? cardImage;

    [Fill]
    protected Picture? shieldImage;

    /// <summary>A plate in detail.</summary>
    [Fill]
    protected Picture? plateImage;

    [Fill]
    protected Label name;

    [Fill]
    protected Label description;

    /// <summary>Says that the reward has been earned.</summary>
    [Fill]
    protected SceneObject? clearStamp;

    /// <summary>A card in detail.</summary>
    [Fill]
    protected CardImageUI? cardImageUI;

    /// <summary>A shield in detail, with its life beside it.</summary>
    [Fill]
    protected CardImageUI? shieldImageUI;

    [Fill]
    protected LPImageUI? lpImageUI;

    private Item? shown;

    /// <param name="itemData">The reward; null changes nothing.</param>
    /// <param name="isDetail">Whether cards, shields and plates show as themselves; else each has its kind's small picture.</param>
    public void SetItemData(ItemData? itemData, bool isDetail)
    {
        GameLog.Output();
        if (itemData is not null)
            SetItem(new Item(itemData), isDetail);
    }

    /// <inheritdoc cref="SetItemData"/>
    /// <param name="item">The reward.</param>
    public void SetItem(Item item, bool isDetail)
    {
        GameLog.Output();
        shown = item;
        Clear(squareImage);
        Clear(plateImage);
        foreach (var picture in new Component?[] { cardImage, cardImageUI, shieldImage, shieldImageUI })
            picture?.SceneObject.SetActive(false);
        item.LoadItemSprite(isDetail, () =>
        {
            // The cell may have gone or have got another reward meanwhile.
            if (!IsDestroyed && ReferenceEquals(shown, item))
                ShowPicture(item, isDetail);
        });
        name.Text = item.ItemName();
    }

    public void SetDescription(string? value)
    {
        GameLog.Output();
        description.Text = value ?? "";
    }

    public void SetClearStamp(bool enabled) => clearStamp?.SetActive(enabled);

    private static void Clear(Picture? image) => Show(image, null, false);

    private static void Show(Picture? image, Sprite? sprite, bool isShown = true)
    {
        if (image is null)
            return;
        image.Sprite = sprite;
        image.SceneObject.SetActive(isShown);
    }

    private void ShowPicture(Item item, bool isDetail)
    {
        switch (item.RewardType)
        {
            case RewardType.Card when isDetail && item.CardSprite.Exists():
                ShowCard(GameUtility.Card(item.MasterId));
                break;
            case RewardType.Shield when isDetail && item.CardSprite.Exists():
                ShowShield(GameUtility.Shield(item.MasterId));
                break;
            case RewardType.Plate when isDetail && item.Sprite.Exists():
                Show(plateImage, item.Sprite);
                break;
            default:
                Show(squareImage, item.Sprite);
                break;
        }
    }

    private void ShowCard(ICard? card)
    {
        if (cardImageUI is null || card is null)
            return;
        cardImageUI.SceneObject.SetActive(true);
        cardImageUI.LoadCard(card, null);
    }

    private void ShowShield(IShield? shield)
    {
        if (shieldImageUI is null || shield is null)
            return;
        shieldImageUI.SceneObject.SetActive(true);
        shieldImageUI.LoadCard(shield, null);
        lpImageUI?.LoadLP(shield.MaxLife, false);
    }
}
