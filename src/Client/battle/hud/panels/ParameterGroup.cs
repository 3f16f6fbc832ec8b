using System.Numerics;
using Engine;

namespace Game.Battle;

/// <summary>The values of the unit on one tile, shown over that tile.</summary>
public sealed class ParameterGroup : Component
{
    [Fill] private ParameterElement lv, hp, atk, def, agi, rng;

    public void Setup(SquareTile tile)
    {
        SceneObject.SetActive(!tile.Empty);
        if (tile.Unit is not { } unit)
            return;
        var canvas = GetComponentAbove<Canvas>()!;
        Transform.Position = canvas.Transform.ToWorld(new Vector3(canvas.FromWorld(tile.Transform.Position, BattleCameraManager.Instance!.MainCamera.TargetCamera!), 0));
        var values = CardValueTexts.Current(unit);
        lv.SetText(values.Level);
        hp.SetText(values.Hp);
        atk.SetText(values.Atk);
        def.SetText(values.Def);
        agi.SetText(values.Agi);
        rng.SetText(values.Range);
    }
}
