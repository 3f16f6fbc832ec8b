/*
 * Lets a test say through IsOver when its work is done; activation clears that, or a reused thing
 * would be released again at once.
 */
using Brannock.ObjectPool;

namespace Client.Tests;

public sealed class PooledThing : ObjectPoolBase
{
    public bool IsOver { get; set; }

    public override bool IsRelease => IsOver;

    public override void InitializeActivated(bool visible)
    {
        base.InitializeActivated(visible);
        IsOver = false;
    }
}
