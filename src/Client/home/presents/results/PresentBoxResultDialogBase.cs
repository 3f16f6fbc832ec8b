using Brannock.ScreenManagement;
using Engine;
using Game.Items;

/// <summary>Tells what was received. It answers Yes, with an item under "goto", when the player wants to go where that is used.</summary>
public abstract class PresentBoxResultDialogBase : CommonDialog
{
    /// <summary>Says that a second one of a kind is of no use.</summary>
    [Fill] private SceneObject WarningText;

    /// <summary>Names the place where a kind of reward is used; empty where there is none.</summary>
    public static string GotoName(RewardType type) => type switch
    {
        RewardType.Card or RewardType.Shield => Localization.Get("Common/common_196"),
        RewardType.Title or RewardType.Plate => Localization.Get("Common/common_197"),
        RewardType.FreeCrystal or RewardType.Crystal or RewardType.PackTicket => Localization.Get("Common/common_195"),
        RewardType.TreasureBox or RewardType.Key => Localization.Get("Common/common_198"),
        _ => "",
    };

    /// <summary>It is gone before it answers, since the answer may close the present box below it.</summary>
    public override void DialogClose(DialogResult result, ScreenData? screenData) =>
        CloseScreen(() => screenCallback?.Invoke(new DialogResultData(result, screenData)));

    protected void ShowWarningFor(params IEnumerable<Item> items) =>
        WarningText.SetActive(items.Any(item => item.RewardType is RewardType.Title or RewardType.Plate or RewardType.Playmat));

    protected void GoTo(Item item) => DialogClose(DialogResult.Yes, ScreenData.Of(("goto", item)));
}
