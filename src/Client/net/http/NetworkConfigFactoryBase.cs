/*
 * Keeps realtime settings by name, remembers the default one, and leaves the loading to
 * subclasses. NetworkManager.Initialize hands itself over through SetNetworkManager before it
 * builds the servers. It reads DefaultWebSocketSettingsName only after the HTTP setup, so a
 * default has to be registered by then.
 */
using Engine;

namespace Brannock.Network.Http;

/// <summary>Knows how the servers are reached.</summary>
public abstract class NetworkConfigFactoryBase
{
    private readonly Dictionary<string, WebSocketSettingsBase> webSocketSettings = [];

    /// <summary>Runs the factory's tasks.</summary>
    public NetworkManager? NetworkManager { get; private set; }

    public string? DefaultWebSocketSettingsName { get; private set; }

    public int WebSocketSettingsCount => webSocketSettings.Count;

    public void SetNetworkManager(NetworkManager networkManager) => NetworkManager = networkManager;

    public abstract HttpSettingsLoadOperation LoadHttpSettings();

    /// <summary>Null when there are no settings of that name.</summary>
    public abstract WebSocketSettingsLoadOperation? LoadWebSocketSettings(string settingsName);

    public abstract WebSocketSettingsLoadOperation LoadAllWebSocketSettings();

    /// <summary>Settings of the same name are replaced. A second default is refused.</summary>
    public void RegisterWebSocketSettings(WebSocketSettingsBase settings)
    {
        // Checked before anything is stored, so a refusal leaves both the dictionary and the
        // default name as they were, even if the new settings share the default's name.
        if (settings.IsDefault && DefaultWebSocketSettingsName is not null)
        {
            Log.Error($"[GameNetworkFactory:RegisterWebSocketSettings]: 新しい設定：{settings.Name}は登録できません：新しい設定のIsDefaultはTrueだけど、デフォルト設定が既に存在しています：{DefaultWebSocketSettingsName}");
            return;
        }

        if (settings.IsDefault)
            DefaultWebSocketSettingsName = settings.Name;
        webSocketSettings[settings.Name] = settings;
    }

    public T? GetWebSocketSetting<T>(string settingName)
        where T : WebSocketSettingsBase
        => webSocketSettings.GetValueOrDefault(settingName) as T;

    /// <summary>
    /// Settings of another type become null instead of being skipped: three registered with one
    /// match give an array of three with two nulls.
    /// </summary>
    public T?[] AllWebSocketSettings<T>()
        where T : WebSocketSettingsBase
        => [.. webSocketSettings.Values.Select(settings => settings as T)];
}
