/*
 * Gives derived dialogs the box data passed in their screen data, keeping an empty set when none
 * comes so the field is never null here.
 */
using Brannock.ScreenManagement;
using Requests.Http;

/// <summary>A dialog about the player's treasure boxes.</summary>
public abstract class TreasureDialogBase : CommonDialog
{
    protected TreasureBoxData treasureBoxData = new(new TreasureBoxEntry());

    public override void OnInitialize(ScreenData screenData)
    {
        base.OnInitialize(screenData);
        treasureBoxData = screenData.GetValue<TreasureBoxData>("TreasureBoxData") ?? treasureBoxData;
    }
}
