using Engine;

namespace Game.Battle;

/// <summary>The light that falls on the button of the place that a card goes to.</summary>
public sealed class CardCemeteryEffectDown : CardCemeteryEffect
{
    private const float OFFSET_X = 1.8f;

    /// <summary>The parts that play on the button itself.</summary>
    [Fill]
    private List<Transform> setPositionList = [];

    /// <summary>The button.</summary>
    public Transform targetRect { get; set; }

    public override void Play(string triggerName, Action? callback)
    {
        var target = targetRect.ToWorld(new(targetRect.Rect.Center, 0));
        Transform.Position = Transform.Position with { X = target.X - OFFSET_X };
        foreach (var part in setPositionList)
            part.Position = target;
        base.Play(triggerName, callback);
    }
}
