using System.Numerics;
using Brannock.Effect;
using Engine;
using Game.Cards;

namespace Game.Battle;

/// <summary>The paper dart with which a unit strikes from afar.</summary>
public sealed class UnitShot : EffectUnitTimer
{
    /// <summary>Points up in its template.</summary>
    [Fill]
    private Transform dart;

    /// <summary>What takes the colour of the shooter's element.</summary>
    [Fill]
    private List<Quad3D> lights = [];

    /// <summary>In the order of <see cref="Element"/>.</summary>
    [Fill]
    private Color[] elementColors = [];

    /// <summary>Lets it fly from the effect's own place to a point that is given relative to that.</summary>
    public void Launch(Vector3 way, Element element, float seconds)
    {
        foreach (var light in lights)
            light.Color = elementColors.ElementAtOrDefault((int)element);
        dart.SceneObject.SetActive(true);
        dart.LocalPosition = Vector3.Zero;
        dart.LocalAngles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(-way.X, way.Y)));
        dart.MoveLocalTo(way, seconds).Eased(Ease.SineIn).OnEnd(() => dart.SceneObject.SetActive(false));
    }
}
