using Brannock.AdvScroll;
using Brannock.ScreenManagement;
using Engine;
using Requests.Http;

namespace Brannock.UI;

/// <summary>A tile for each thing that the player owns. It answers Yes, with the thing under "item", when they want to use one.</summary>
public sealed class ItemlistDialog : CommonDialog
{
    [Fill] private ItemlistItem itemTemplate;
    [Fill] private Transform baseTransform;
    [Fill] private Label itemlistCountText;
    [Fill] private EmptyMessageObject emptyMessageObject;

    public override void StartLoading(ScreenData screenData)
    {
        new ApiCall(GameUrlBuilder.Item.GetList) { Owner = this }.Send<ItemListReceiveData>(record => Show(new ItemlistData(record)));
        FinishLoading();
    }

    private void Show(ItemlistData list)
    {
        var owned = list.Items.FindAll(item => item.Num != 0);
        foreach (var item in owned)
            GameUtility.MakeClone(itemTemplate, baseTransform)!.Setup(item, () => ShowDetail(item));
        itemlistCountText.Text = Localization.Format("Item/Item_ItemCount", owned.Count);
        emptyMessageObject.Refresh(owned.Count == 0);
    }

    /// <summary>However the detail closes, the list closes with it.</summary>
    private void ShowDetail(ItemlistItemData item)
    {
        var data = ScreenData.Of(("item", item));
        ScreenManager.DisplayDialog("ItemlistDetailDialog", data, ScreenOption.OnScreen, result =>
        {
            CloseScreen();
            if (result.GetDialogResult() is { Result: DialogResult.Yes } answer)
                screenCallback?.Invoke(answer);
        });
    }
}
