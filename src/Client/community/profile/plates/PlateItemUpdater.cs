/*
 * Shows one plate and passes touches to the callback in PlateScrollData.
 */
using Brannock.AdvScroll;
using Brannock.UI;
using Engine;

/// <summary>A plate in the list, which a touch chooses.</summary>
public sealed class PlateItemUpdater : AdvScrollUpdaterBase
{
    private PlateData? plateData;

    [Fill]
    private ButtonBase ItemButton;

    [Fill]
    private Picture Image;

    [Fill]
    private SceneObject wornMark;

    /// <summary>
    /// The handler reads plateData when touched, so it follows whatever plate the last update gave
    /// this cell.
    /// </summary>
    protected override void onSetup(int index, AdvScrollData scrollData) =>
        ItemButton.SetClickCallback(() => ((PlateScrollData)scrollData).ButtonClickCallback?.Invoke(plateData!), true);

    protected override void onUpdate(int index, AdvScrollData scrollData)
    {
        var plate = plateData = scrollData.GetData<PlateData>(index)!;
        wornMark.SetActive(plate.PlateId == GameDatabase.Player.PlateId);
        var show = Image.Expect();
        // The lambda holds the local plate, since the field may have changed before the icon
        // arrives.
        plate.LoadSprite(() => show(plate.Sprite));
    }
}
