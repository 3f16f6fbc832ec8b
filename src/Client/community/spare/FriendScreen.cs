using Brannock.ScreenManagement;
using Engine;

namespace Game.Social;

/// <summary>Holds a manager for screens about friends, and does nothing itself.</summary>
public sealed class FriendScreen : ScreenBase
{
    [Fill]
    public ScreenManager? FriendScreenManager { get; private set; }
}
