using Engine;

/// <summary>One of four markers that stand in one spot: a medal for each of the first three places, and a number for all others.</summary>
public sealed class PointRankDisplay : Component
{
    [Fill]
    private BPRank level;

    [Fill]
    private Label? levelText;

    public BPRank Level => level;

    /// <summary>Shows the marker if it is the one for a place.</summary>
    public void Setup(int value)
    {
        var hasMarker = Enum.IsDefined((BPRank)value);
        Show(level == (hasMarker ? (BPRank)value : BPRank.Others));
        if (!hasMarker && level == BPRank.Others)
            levelText?.Text = $"{value}";
    }

    public void Show(bool value) => SceneObject.SetActive(value);

    public void Hide(bool value) => Show(!value);
}
