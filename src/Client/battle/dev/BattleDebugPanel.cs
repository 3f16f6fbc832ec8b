using Engine;

namespace Game.Battle;

/// <summary>Marks a developer's panel in a battle scene, which removes itself so that no player sees it.</summary>
public sealed class BattleDebugPanel : Component
{
    protected override void OnStarted() => SceneObject.Destroy();
}
