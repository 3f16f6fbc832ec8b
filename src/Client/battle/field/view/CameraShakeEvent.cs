using Engine;

namespace Game.Battle;

/// <summary>Lets an animation shake the view.</summary>
public sealed class CameraShakeEvent : Component
{
    public void DispatchPlayEvent(string shakePrefabName) => CameraShakeManager.Instance?.Play(shakePrefabName);
}
