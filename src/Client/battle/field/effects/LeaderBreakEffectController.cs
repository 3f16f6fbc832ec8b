/*
 * Plays a fresh copy of the break effect, whose animation event triggers the sweep and whose end
 * runs the caller's callback.
 */
using Engine;

namespace Game.Battle;

/// <summary>Sweeps a beaten player's half from the field.</summary>
public sealed class LeaderBreakEffectController : Component
{
    [Fill]
    private LeaderBreakEffect EffectPrefab;

    public void Play(PlayerArea area, Action? callback)
    {
        var effect = (LeaderBreakEffect)EffectPrefab.CopyObject(SceneObject);
        effect.UIEnabledListener(() => Sweep(area));
        effect.AnimationEndListener(callback);
    }

    private static void Sweep(PlayerArea area)
    {
        area.ShieldBoardController.SceneObject.SetActive(false);
        area.Panel.PlateBaseObject.SetActive(false);
        area.AreaObject.SetActive(false);
        foreach (var square in area.SquareList)
        {
            // Hidden tiles stay in SquareList, so without this the area's searches would still
            // find their units.
            square.RemoveUnit();
            square.SceneObject.SetActive(false);
        }
    }
}
