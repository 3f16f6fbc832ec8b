using Engine;
using R3;

namespace Game.Battle;

/// <summary>Lets the land, the light on the field and the HUD follow the battle's time of day.</summary>
public sealed class BattleEnvironmentController : Component
{
    [Fill]
    private BattleSky[] Skys = [];

    /// <summary>What takes the colour of the sky's light.</summary>
    [Fill]
    private List<Quad3D> lit = [];

    [Fill]
    private BattleEnvironmentUIAnimation UIAnimation;

    public void Initialize()
    {
        BattleManager.Instance!.Environment.Subscribe(Show).AddTo(this);
        UIAnimation.Initialize();
    }

    private void Show(BattleEnvironment time)
    {
        foreach (var sky in Skys)
        {
            if (sky.BattleTime != time)
            {
                sky.Inactivate();
                continue;
            }

            sky.Activate();
            foreach (var quad in lit)
                Tween.To(quad, static quad => quad.Color, static (quad, color) => quad.Color = color, sky.Light, sky.fadeDuration);
        }
    }
}
