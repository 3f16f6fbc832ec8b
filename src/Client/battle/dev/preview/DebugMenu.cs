using Engine;

namespace Game.Battle;

/// <summary>Tells what the effect preview would place or play, and where.</summary>
public sealed class DebugMenu : DescriptionChanger
{
    [Fill] private Pellarind_EffectManager manager;
    [Fill] private Label UnitNum, EffectName, TargetTeam, TargetPanel;

    protected override void OnUpdated()
    {
        UnitNum.Text = $"{manager.nUnitNum}";
        EffectName.Text = $"{manager.EffectId}";
        TargetTeam.Text = manager.bPlayerFlug ? "Player" : "Enemy";
        TargetPanel.Text = $"{manager.nAttackPanelNum}";
    }
}
