using Brannock.AdvScroll;
using Brannock.ScreenManagement;
using Brannock.Sound;
using Brannock.UI;
using Engine;
using Game.Cards;
using Game.Const;
using Game.Shop;

/// <summary>Lists the <see cref="Haul"/>, the rarest first, and forgets it on closing. The back key does not close it.</summary>
public sealed class GachaResultDialog : ShopDialog
{
    /// <summary>From N to LR.</summary>
    [Fill]
    private List<ButtonBase> SortButtonList = [];

    /// <summary>Shade the buttons whose rarity is left out.</summary>
    [Fill]
    private List<SceneObject> BlockList = [];

    [Fill]
    private ButtonBase CloseButton, OkButton;

    [Fill]
    private ScrollView List;

    [Fill]
    private EmptyMessageObject Empty;

    [Fill]
    private GachaResultCard GachaResultCard;

    private readonly List<(CardRarity Rarity, SceneObject Tile)> tiles = [];

    /// <summary>The button whose rarity alone is shown.</summary>
    private int? sortNo;

    public override void OnInitialize(ScreenData screenData)
    {
        // The packs were opened without music, and the player may read the list for as long as they like.
        SoundManager.Instance?.PlayBGM(AssetBundleConst.Sounds.Bgm.AssetName.Home, true, 1, true);
        OnClick(OnCloseButtonClicked, CloseButton, OkButton);
        foreach (var (index, button) in SortButtonList.Index())
            button.SetSwitchCallback(() => SortButtonClicked(index));
        foreach (var copies in SortCard())
            CreateCardDisplay(copies.First(), copies.Count());
    }

    public override void Android_OnEnterBackButton()
    {
    }

    private static IEnumerable<IGrouping<int, UICardData>> SortCard() =>
        GameDatabase.Player.UserGachaResult.OrderByDescending(card => card.Rarity).ThenBy(card => card.Type).ThenBy(card => card.MasterId).GroupBy(card => card.MasterId);

    private void CreateCardDisplay(UICardData card, int cardNum)
    {
        var tile = (GachaResultCard)GachaResultCard.CopyObject(List.Content!);
        tile.Show(card, cardNum, !Haul.AlreadyHaveCard(card), () => ShopCards.ShowDetail(ScreenManager, card, "GachaResult"));
        tiles.Add((card.Rarity, tile.SceneObject));
    }

    private void SortButtonClicked(int index)
    {
        sortNo = sortNo == index ? null : index;
        foreach (var (other, block) in BlockList.Index())
            block.SetActive(sortNo is not null && other != sortNo);
        foreach (var (rarity, tile) in tiles)
            tile.SetActive(sortNo is null || rarity == CardRarity.N + sortNo);
        Empty.Refresh(!tiles.Exists(entry => entry.Tile.ActiveSelf));
        List.NormalizedPosition = System.Numerics.Vector2.One;
    }

    private void OnCloseButtonClicked()
    {
        Haul.Clear();
        Answer(new DialogResultData(DialogResult.None));
    }
}
