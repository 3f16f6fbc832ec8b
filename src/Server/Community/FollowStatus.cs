namespace Server.Community;

/// <summary>How a viewer stands to a player. The numbers are the contract's.</summary>
internal enum FollowStatus
{
    NoFollow = 0,
    Follower = 1,

    /// <summary>The viewer follows as many as one may.</summary>
    Limit = 2,
}
