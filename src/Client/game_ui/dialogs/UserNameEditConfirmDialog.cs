/*
 * Sets the old and new name and the crystals before and after the change side by side, all from
 * StartLoading. The price is a constant that UserNameEditDialog also quotes in its rules.
 */
using Brannock.ScreenManagement;
using Engine;

/// <summary>Shows what another name costs, and asks once more.</summary>
public sealed class UserNameEditConfirmDialog : CommonDialog
{
    /// <summary>In crystals.</summary>
    public const int NAME_EDIT_COST = 150;

    [Fill]
    private Label OldUserNameText;

    [Fill]
    private Label NewUserNameText;

    [Fill]
    private Label OldCrystalText;

    [Fill]
    private Label NewCrystalText;

    public override void StartLoading(ScreenData screenData)
    {
        var crystalString = "{0}" + Localization.Get("Common/common_81");
        var crystals = GameDatabase.Player.TotalCrystal;
        OldUserNameText.Text = screenData.GetValue<string>("username") ?? "";
        NewUserNameText.Text = screenData.GetValue<string>("new_username") ?? "";
        OldCrystalText.Text = Localization.Fill(crystalString, crystals);
        // Exactly 150 crystals are enough and leave 0. With 149 a text stands in for the negative
        // remainder, and the yes button is disabled.
        var isAffordable = crystals >= NAME_EDIT_COST;
        NewCrystalText.Text = isAffordable ? Localization.Fill(crystalString, crystals - NAME_EDIT_COST) : Localization.Get("Common/common_185");
        if (!isAffordable)
            YesButton?.ToggleInteractable(false);
        FinishLoading();
    }
}
