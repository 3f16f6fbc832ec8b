using System.Numerics;
using Engine;

namespace Game.Battle;

/// <summary>The values of the unit on one tile, shown over that tile.</summary>
public sealed class ParameterGroup : Component
{
    /// <summary>From one tile of a row to the next, on the field.</summary>
    private const float TileDistance = 1.96f;

    [Fill] private ParameterElement lv, hp, atk, def, agi, rng;

    public void Setup(SquareTile tile)
    {
        SceneObject.SetActive(!tile.Empty);
        if (tile.Unit is not { } unit)
            return;
        var canvas = GetComponentAbove<Canvas>()!;
        var place = Find(0);

        // From above the tiles are narrower, and no plate may lie over the next one.
        var room = Find(TileDistance).X - place.X;
        Transform.LocalScale = new Vector3(MathF.Min(1, room / Transform.Rect.Width));
        Transform.Position = canvas.Transform.ToWorld(new Vector3(place, 0));
        var values = CardValueTexts.Current(unit);
        lv.SetText(values.Level);
        hp.SetText(values.Hp);
        atk.SetText(values.Atk);
        def.SetText(values.Def);
        agi.SetText(values.Agi);
        rng.SetText(values.Range);

        Vector2 Find(float aside) => canvas.FromWorld(tile.Transform.Position + new Vector3(aside, 0, 0), BattleCameraManager.Instance!.MainCamera.TargetCamera!);
    }
}
