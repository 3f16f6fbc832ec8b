using Engine;

namespace Game.Battle;

/// <summary>Covers the scene until the battle is set up.</summary>
public sealed class BattleLoadingMask : Component
{
    private const float RemovalDelay = 0.5f;

    [Fill] private OpacityGroup MaskObject;

    public void Remove()
    {
        MaskObject.FadeTo(0, RemovalDelay).Eased(Ease.CubicIn);
        SceneObject.Destroy(RemovalDelay);
    }

    protected override void OnStarted() => MaskObject.SceneObject.SetActive(true);
}
