using Engine;

namespace Game.Battle;

/// <summary>Names the parts of an effect that counts, for its animation.</summary>
public sealed class EffectOrder : Component
{
    [Fill] public Label? _numberTextArea;
    [Fill] public Animator? _number;
    [Fill] public Animator? _body;
    [Fill] public SceneObject? _particle1;
    [Fill] public SceneObject? _particle2;
    [Fill] public List<SceneObject> _numberList = [];
}
