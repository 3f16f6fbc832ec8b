using Engine;

/// <summary>Shows its object only while there is news of a kind.</summary>
public sealed class GameBadgeIcon : Component
{
    [Fill]
    private GameBadgeType SubscribeBadgeType;

    /// <summary>Follows another kind from the next news on.</summary>
    public void SetBadgeType(GameBadgeType type) => SubscribeBadgeType = type;

    protected override void OnStarted()
    {
        GameDatabase.Badge.AddUpdateEventListener(Show);
        Show(GameDatabase.Badge.Badge);
    }

    protected override void OnDestroyed() => GameDatabase.Badge.RemoveUpdateEventListener(Show);

    private void Show(BadgeData? badges) => SceneObject.SetActive(GameDatabase.Badge.IsBadge(SubscribeBadgeType));
}
