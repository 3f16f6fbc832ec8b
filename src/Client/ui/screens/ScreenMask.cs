using Engine;

namespace Brannock.ScreenManagement;

/// <summary>Lies over the whole screen while anybody holds a lock of it.</summary>
public sealed class ScreenMask : Component
{
    private readonly List<IMaskLock> maskLocks = [];

    public IMaskLock Show(string lockName)
    {
        var taken = new LockHandle(lockName);
        maskLocks.Add(taken);
        SceneObject.SetActive(true);
        return taken;
    }

    public void Hide(IMaskLock? lockObj)
    {
        if (lockObj is not null && maskLocks.Remove(lockObj) && maskLocks.Count == 0)
            SceneObject.SetActive(false);
    }

    private sealed class LockHandle(string name) : IMaskLock
    {
        public string Name { get; } = name;

        public bool IsValid => true;
    }
}
