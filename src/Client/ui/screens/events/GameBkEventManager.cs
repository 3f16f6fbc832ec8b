using Engine;

namespace Game.BkEvent;

/// <summary>Says which event is on: what the scenes hold for it goes before their usual content.</summary>
public sealed class GameBkEventManager : SingletonComponent<GameBkEventManager>
{
    public const string DefaultKey = "Normal";

    [Fill]
    private string key = DefaultKey;

    public static string Key => Instance?.key ?? DefaultKey;
}
