using System.Numerics;
using Engine;

namespace Game.Battle;

/// <summary>SP on its way to an element or back, which leaves no ball behind.</summary>
public sealed class SpMoveEffect : SpEffectBase
{
    public static void PlaySpMove(Tween tween, Action? callback) => tween.OnEnd(() => callback?.Invoke());

    public override Tween GetTweener(Vector3 startPos, Vector3 endPos, float duration) => Fly(startPos, endPos, duration);
}
