using Brannock.UI;
using Engine;

/// <summary>A hint over a button.</summary>
public sealed class GameBalloon : UIBase
{
    [Fill]
    private Label text;

    [Fill]
    public GameBalloonType BalloonType { get; set; }

    /// <param name="str">The hint; without one the balloon is hidden.</param>
    public void Setup(string? str)
    {
        SetActive(!string.IsNullOrEmpty(str));
        text.Text = str ?? "";
    }
}
