using Engine;

namespace Game.Battle;

/// <summary>Switches the effect preview between placing units (key 1) and playing effects (key 2).</summary>
public sealed class Pellarind_PhaseSelecter : Component
{
    /// <summary>Each leads to its phase, and so is seen in the other one.</summary>
    [Fill] private SceneObject FindButtonObjectChara, FindButtonObjectSkill;

    public enum EffectTool_Phase
    {
        Chara = 0,
        Skill = 1,
        Play = 2,
        Max = 3,
    }

    public event Action? PhaseChanged;

    public EffectTool_Phase Phase { get; private set; }

    protected override void OnStarted() => Select(EffectTool_Phase.Chara);

    protected override void OnUpdated()
    {
        var keys = Stage.Current.Service<Keyboard>();
        if (keys.WasPressed(Key.One))
            Select(EffectTool_Phase.Chara);
        else if (keys.WasPressed(Key.Two))
            Select(EffectTool_Phase.Skill);
    }

    private void Select(EffectTool_Phase phase)
    {
        Phase = phase;
        FindButtonObjectChara.SetActive(phase == EffectTool_Phase.Skill);
        FindButtonObjectSkill.SetActive(phase == EffectTool_Phase.Chara);
        PhaseChanged?.Invoke();
    }
}
