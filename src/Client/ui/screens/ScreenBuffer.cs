using Engine;

namespace Brannock.ScreenManagement;

/// <summary>Keeps the screens that live on while another one is the manager's screen: put aside, or visible under a dialog.</summary>
public sealed class ScreenBuffer
{
    private readonly List<SceneObject> screenBuffer = [];

    /// <summary>
    /// False when a screen of that name was put aside already; that one stays. Those that the player sees may share a name: a dialog may lie over another of its kind.
    /// </summary>
    public bool Add(SceneObject screen)
    {
        if (!screen.ActiveSelf && screenBuffer.Exists(other => other.Exists() && other.Name == screen.Name && !other.ActiveSelf))
        {
            Log.Error($"[ScreenBuffer]: {screen.Name}：スクリーンは既にScreenBufferに追加されています");
            return false;
        }

        screenBuffer.Add(screen);
        return true;
    }

    public bool Exists(string screenName) => Find(screenName) is not null;

    /// <summary>The screen of a name, which stays in.</summary>
    public SceneObject? Find(string screenName) => screenBuffer.FindLast(screen => screen.Exists() && screen.Name == screenName);

    /// <summary>Takes a screen out; null when there is none of that name.</summary>
    public SceneObject? Get(string screenName) => Take(screen => screen.Name == screenName);

    /// <summary>Ends a screen; false when there is none of that name.</summary>
    public bool Destroy(string screenName)
    {
        var screen = Get(screenName);
        screen?.Destroy();
        return screen is not null;
    }

    /// <summary>Takes out the last screen that the player sees, or will see once it has loaded.</summary>
    public SceneObject? GetNextActiveScreen() =>
        Take(screen => screen.ActiveSelf || screen.GetComponent<ScreenBase>() is { IsReady: false, IsHidden: false });

    /// <summary>Takes out the last screen.</summary>
    public ScreenBase? GetTopScreen() => Take(_ => true)?.GetComponent<ScreenBase>();

    /// <summary>The last screen, which stays in.</summary>
    public SceneObject? FindLastOrDefault() => screenBuffer.FindLast(screen => screen.Exists());

    private SceneObject? Take(Predicate<SceneObject> condition)
    {
        screenBuffer.RemoveAll(screen => screen.IsDestroyed);
        var index = screenBuffer.FindLastIndex(condition);
        if (index < 0)
            return null;
        var screen = screenBuffer[index];
        screenBuffer.RemoveAt(index);
        return screen;
    }
}
