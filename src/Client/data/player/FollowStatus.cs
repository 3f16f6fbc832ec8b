/// <summary>
/// Numbers the follow states explicitly, so reordering them changes no value.
/// </summary>
public enum FollowStatus
{
    NoFollow = 0,
    Follower = 1,
    Limit = 2,
}
