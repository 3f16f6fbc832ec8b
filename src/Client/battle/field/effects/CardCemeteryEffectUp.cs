using System.Numerics;

namespace Game.Battle;

/// <summary>The light that rises where a card was.</summary>
public sealed class CardCemeteryEffectUp : CardCemeteryEffect
{
    public void Play(string triggerName, Vector3 pos, Action? callback)
    {
        Transform.Position = pos;
        Play(triggerName, callback);
    }
}
