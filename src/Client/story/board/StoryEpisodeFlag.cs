using System.Numerics;
using Engine;
using Game.Story;

/// <summary>Marks an episode on the map: a flag where the player has been, a point where they go next.</summary>
public sealed class StoryEpisodeFlag : Component
{
    private const string _BOOL_IS_ANIMATED = "isAnimated";

    [Fill] private SceneObject flag, nextPoint;

    public int EpisodeId { get; set; }

    public Vector2 Position { get; set; }

    public StoryStatus Status { get; set; }

    public void SetAnimation(bool isAnimated)
    {
        var animator = flag.GetComponent<Animator>()!;
        animator.Enabled |= isAnimated;
        animator.SetFlag(_BOOL_IS_ANIMATED, isAnimated);
    }

    public void SetFlag(bool isPointing)
    {
        flag.SetActive(!isPointing);
        nextPoint.SetActive(isPointing);
    }

    protected override void OnStarted()
    {
        Transform.AnchoredPosition = Position;
        SetFlag(Status == StoryStatus.Enabled);
    }
}
