using Engine;

namespace Brannock.Gallery;

/// <summary>A ball that runs along a line in the course of one ease.</summary>
public class EaseLane : Component
{
    private const float Seconds = 1.6f;

    [Fill]
    private Label nameText;

    [Fill]
    private SceneObject ball;

    public void Run(Ease ease)
    {
        nameText.Text = $"{ease}";
        ball.Transform.MoveAnchoredXTo(ball.Transform.AnchoredPosition.X + 432, Seconds).Eased(ease).BackAndForth();
    }
}
