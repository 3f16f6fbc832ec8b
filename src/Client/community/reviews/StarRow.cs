using Brannock.UI;
using Engine;

/// <summary>Five stars that show a rating in halves. Where they are buttons, the player can give one.</summary>
public sealed class StarRow : Component
{
    [Fill]
    private List<Picture> StarList = [];

    [Fill]
    private Sprite StarOn;

    [Fill]
    private Sprite StarOff;

    [Fill]
    private Sprite StarHalf;

    /// <summary>The player has pressed the star of this number, from 1.</summary>
    public event Action<int>? Pressed;

    public void Show(float rating)
    {
        foreach (var (i, star) in StarList.Index())
            star.Sprite = rating > i + 0.5f ? StarOn : rating > i ? StarHalf : StarOff;
    }

    protected override void OnStarted()
    {
        foreach (var (i, star) in StarList.Index())
            star.GetComponent<ButtonBase>()?.SetSwitchCallback(() => Pressed?.Invoke(i + 1));
    }
}
