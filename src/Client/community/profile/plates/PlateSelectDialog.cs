/*
 * Fills the scroller with the plates it was handed, or with none if the list is missing. A touch
 * on a plate answers Yes at once.
 */
using Brannock.AdvScroll;
using Brannock.ScreenManagement;
using Engine;

/// <summary>Lets the player choose one of the "plates".</summary>
public sealed class PlateSelectDialog : CommonDialog
{
    private PlateData? plateData;

    [Fill]
    private VScroller PlateScroller;

    public override void DialogClose(DialogResult result, ScreenData? screenData)
    {
        screenCallback?.Invoke(new PlateSelectResultData(result, plateData));
        CloseScreen();
    }

    protected override void onStart()
    {
        var plates = new PlateScrollData { ButtonClickCallback = plateItemClicked };
        plates.SetData(ScreenData.GetValue<List<PlateData>>("plates") ?? []);
        PlateScroller.OnInit(plates);
    }

    private void plateItemClicked(PlateData plate)
    {
        // Stored before the Yes handler runs, because DialogClose reports this field; it stays
        // null if no plate was touched.
        plateData = plate;
        OnYesClicked();
    }
}
