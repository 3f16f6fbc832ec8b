/*
 * Reads the manager's choice anew at every update, so no change has to be announced; the player's
 * square 5 reads "プレイヤー5番".
 */
using Engine;

namespace Game.Battle;

/// <summary>The short form of the <see cref="DebugMenu"/>.</summary>
public sealed class DebugUI : Component
{
    [Fill] private Pellarind_EffectManager manager;
    [Fill] private Label UnitName, TargetObject;

    protected override void OnUpdated()
    {
        UnitName.Text = $"{manager.nUnitNum}";
        TargetObject.Text = $"{(manager.bPlayerFlug ? "プレイヤー" : "エネミー")}{manager.nAttackPanelNum}番";
    }
}
