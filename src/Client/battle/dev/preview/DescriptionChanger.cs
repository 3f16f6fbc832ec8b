using Engine;

namespace Game.Battle;

/// <summary>Shows the first of two pages while units are placed, the second while effects are played.</summary>
public class DescriptionChanger : Component
{
    [Fill] private Pellarind_PhaseSelecter PhaseSelecter;
    [Fill] private SceneObject Page1, Page2;

    protected override void OnStarted()
    {
        PhaseSelecter.PhaseChanged += ShowPage;
        ShowPage();
    }

    private void ShowPage()
    {
        Page1.SetActive(PhaseSelecter.Phase == Pellarind_PhaseSelecter.EffectTool_Phase.Chara);
        Page2.SetActive(PhaseSelecter.Phase == Pellarind_PhaseSelecter.EffectTool_Phase.Skill);
    }
}
