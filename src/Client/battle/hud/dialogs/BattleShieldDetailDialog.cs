/*
 * Adapts the shield dialog to a battle: it hides the select button, hides the paging buttons
 * unless asked to keep them, and draws whichever shield it shows as owned.
 */
using Brannock.ScreenManagement;
using Game.Cards;

namespace Game.Battle;

/// <summary>A shield in a battle. Only with "is_pager" can the player page on.</summary>
public sealed class BattleShieldDetailDialog : ShieldParameterDialog
{
    public override void StartLoading(ScreenData screenData)
    {
        base.StartLoading(screenData);
        // Comes after the base call, so that this hiding has the last word.
        SelectButton?.Hide(true);
        if (screenData.GetValue<bool>("is_pager"))
            return;
        PrevButton.Hide(true);
        NextButton.Hide(true);
    }

    protected override void DisplayShield(IShield shield, Action? onShieldLoaded)
    {
        CardDisplayController.DisplayShield(new UICardData(shield), owned: 1, onShieldLoaded);
        SkillDisplayController.Refresh(shield);
    }
}
