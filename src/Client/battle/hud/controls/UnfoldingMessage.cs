using System.Numerics;
using Brannock.UI;
using Engine;

namespace Game.Battle;

/// <summary>Words that unfold, stay for a while and fold away. New ones replace them at once.</summary>
public abstract class UnfoldingMessage : UIBase
{
    private static readonly Vector3 folded = new(1, 0, 1);

    [Fill] private Label text;

    private Tween? mainSequence;

    protected void Unfold(string message, float foldSeconds, float staySeconds)
    {
        mainSequence?.Kill();
        SetLocalScale(folded);
        Show(true);
        text.Text = message;
        mainSequence = new Sequence()
            .Then(Transform.ScaleTo(Vector3.One, foldSeconds))
            .ThenWait(staySeconds)
            .Then(Transform.ScaleTo(folded, foldSeconds))
            .OwnedBy(this)
            .OnEnd(() => Hide(true));
    }
}
