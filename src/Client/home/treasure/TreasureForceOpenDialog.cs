using Brannock.ScreenManagement;
using Engine;

/// <summary>Asks before a key opens a box. Where the box unlocks itself meanwhile, no key is spent.</summary>
public sealed class TreasureForceOpenDialog : TreasureDialogBase
{
    [Fill] private TreasureMainItem treasureMainItem;
    [Fill] private Label informationText;
    [Fill] private Label keyCountText;

    /// <summary>Covers the keys once none is needed.</summary>
    [Fill] private SceneObject disableImage;

    public override void StartLoading(ScreenData screenData)
    {
        keyCountText.Text = $"{treasureBoxData.TreasureBoxKeyNum}";
        treasureMainItem.onCompleteExtend = () =>
        {
            disableImage.SetActive(true);
            informationText.Text = Localization.Get("Treasure/TreasurePickingInformation");
        };
        treasureMainItem.Setup(treasureBoxData, ScreenManager);
        FinishLoading();
    }

    public override void OnYesClicked() => treasureMainItem.Open(() => DialogClose(DialogResult.Yes, null));

    public override void OnNoClicked() => DialogClose(DialogResult.None, null);
}
