/*
 * Supplies the paging base with a list of shields. The base owns the index and decides when to
 * draw; this class turns the index into a shield, draws it and packs the answer to a pick.
 */
using Brannock.ScreenManagement;

namespace Game.Cards;

/// <summary>Pages through "shields". A pick answers Yes with "index", "shield" and "shields".</summary>
public class ShieldParameterDialog : ParameterDialogBase
{
    protected IReadOnlyList<IShield> shields = [];

    public override int MaxCount => shields.Count;

    public IShield CurrentShield => shields[index.Value];

    /// <summary>What opens the dialog for one shield of the catalogue.</summary>
    public static ScreenData CreateScreenData(int shieldId) =>
        ScreenData.Of(("index", 0), ("shields", new List<IShield> { GameUtility.Shield(shieldId)! }));

    public override void StartLoading(ScreenData screenData)
    {
        // Set before the base call, which already needs MaxCount and the current shield.
        shields = screenData.GetValue<IReadOnlyList<IShield>>("shields") ?? shields;
        base.StartLoading(screenData);
    }

    protected override void updateDisplay(Action? callback) => DisplayShield(CurrentShield, callback);

    protected virtual void DisplayShield(IShield shield, Action? onShieldLoaded)
    {
        // The display takes UICardData, so the shield is wrapped first. The callback is
        // FinishLoading for the first entry and null after a page turn.
        CardDisplayController.DisplayShield(new UICardData(shield), GameDatabase.UserCard.GetShieldCount(shield.MasterShieldId), onShieldLoaded);
        SkillDisplayController.Refresh(shield);
    }

    protected override void onSelectClicked() =>
        Close(DialogResult.Yes, ScreenData.Of(("index", index.Value), ("shield", CurrentShield), ("shields", shields)));
}
