using Engine;

/// <summary>A picture that only marks a place: it is unseen once the page is built.</summary>
public sealed class RankingTopItemImage : Component
{
    [Fill]
    private Picture image;

    protected override void OnCreated() => image.Color = image.Color.WithAlpha(0);
}
