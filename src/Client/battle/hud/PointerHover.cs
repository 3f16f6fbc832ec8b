using System.Numerics;
using Engine;

namespace Game.Battle;

/// <summary>Tells what the mouse points at. Looking costs, so its user asks only when the mouse has moved.</summary>
internal sealed class PointerHover
{
    private Vector2 position;

    private static PointerSystem Pointer => Stage.Current.Service<PointerSystem>();

    /// <summary>Whether it has moved since the last call.</summary>
    public bool TakeMove()
    {
        var before = position;
        position = Pointer.Position;
        return position != before;
    }

    /// <summary>What the topmost thing under it belongs to.</summary>
    public T? Find<T>()
        where T : Component
        => Pointer.HitAll(position) is [var hit, ..] ? hit.Object.GetComponentAbove<T>() : null;
}
