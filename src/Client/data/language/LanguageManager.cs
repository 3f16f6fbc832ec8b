using System.Collections;
using Brannock.AssetBundles;
using Brannock.Utility;
using Engine;

public delegate void OnLanguageChangedEventHandler(string oldLanguageCode, string newLanguageCode);

/// <summary>Brings the game's texts, and other languages when the player chooses one. A start begins in the language that was chosen last.</summary>
public sealed class LanguageManager : Component
{
    private const string TemplateName = "LanguageSource";

    private static readonly SoleInstance<LanguageManager> instance = new("[LanguageManager]: 複数インスタンス見つけました");

    /// <summary>Whose texts are replaced by a loaded language; see <see cref="Localization.FindSource"/>.</summary>
    [Fill]
    public string GlobalSourceName = "QeLanguages";

    [Fill]
    public LanguageDataSourceType DataSourceType;

    /// <summary>The bundle with the texts that the game begins with.</summary>
    [Fill]
    public string GameLanguageSourceBundleName = "pref_languages";

    private bool isChangingLanguage;
    private LanguageDataSourceBase? dataSource;

    /// <summary>Raised when all texts are in the chosen language.</summary>
    public event OnLanguageChangedEventHandler? OnLanguageChanged;

    public enum LanguageDataSourceType
    {
        Google = 0,
        AssetBundle = 1,
    }

    public static LanguageManager? Instance => instance.Current;

    /// <summary>The language that the command line asks for. The next start takes it as the player's choice.</summary>
    public static string? LaunchLanguage { get; set; }

    /// <inheritdoc cref="Localization.CurrentLanguage"/>
    public string CurrentLanguage => Localization.CurrentLanguage;

    /// <inheritdoc cref="Localization.CurrentLanguageCode"/>
    public string CurrentLanguageCode => Localization.CurrentLanguageCode;

    /// <summary>Read only when a language changes, so that no start waits for it.</summary>
    private LanguageCache Cache => field ??= new LanguageCache(GameDatabase.LOC_FOLDER_NAME);

    /// <summary>Makes the start's language the current one, before there are any texts of the game.</summary>
    public void SetLanguageSettings()
    {
        SetCurrent(LaunchLanguage ?? (GameDatabase.PlayerSettings.CurrentLanguageCode is { Length: > 0 } saved ? saved : CurrentLanguageCode));
        LaunchLanguage = null;
    }

    /// <summary>Brings the game's texts. Without them the request ends too: the program has some of its own.</summary>
    public LoadLanguageRequest Initialize()
    {
        var request = new LoadLanguageRequest();
        StartTask(AddGameTexts(request));
        return request;
    }

    /// <summary>Changes the language of the running game. The request ends with the change, whether or not it has succeeded.</summary>
    /// <param name="languageCode">Such as "en".</param>
    /// <param name="version">Does not matter.</param>
    /// <param name="useCache">Whether texts that were loaded before are shown until the newest are there.</param>
    /// <returns>Null while another change is under way.</returns>
    public LoadLanguageRequest? LoadLanguage(string languageCode, long version, bool useCache)
    {
        if (isChangingLanguage)
        {
            Log.Error("[LanguageManager]: 言語は変更中です");
            return null;
        }

        var request = new LoadLanguageRequest();
        StartTask(ChangeLanguage(languageCode, useCache, request));
        return request;
    }

    /// <summary>Loads the newest texts of the current language.</summary>
    public LoadLanguageRequest? LoadSystemLanguage(long version) => LoadLanguage(CurrentLanguageCode, version, false);

    /// <summary>Forgets the languages that were loaded; the texts in use stay.</summary>
    public void ClearCache() => Cache.ClearCache();

    public TextSource? GetGlobalLanguageSource() => Localization.FindSource(GlobalSourceName);

    protected override void OnCreated()
    {
        if (!instance.TryBecome(this))
            return;
        dataSource = DataSourceType switch
        {
            LanguageDataSourceType.Google => new GoogleLanguageSource(),
            LanguageDataSourceType.AssetBundle => new AssetBundleLanguageSource(),
            _ => null,
        };
    }

    private static void SetCurrent(string languageCode)
    {
        Localization.CurrentLanguageCode = languageCode;
        GameDatabase.PlayerSettings.CurrentLanguageCode = languageCode;
    }

    private IEnumerator AddGameTexts(LoadLanguageRequest request)
    {
        var language = GameDatabase.PlayerSettings.CurrentLanguageCode;
        var load = AssetBundles.RequestAsset<SceneObject>(GameLanguageSourceBundleName, TemplateName, true);
        yield return load;
        if (load?.GetAsset<SceneObject>() is { } template)
        {
            template.Copy(SceneObject);
            SetCurrent(language);
        }
        else
        {
            Log.Error($"[LanguageManager]: {GameLanguageSourceBundleName} has no {TemplateName}.");
        }

        request.SetDone(true);
    }

    private IEnumerator ChangeLanguage(string languageCode, bool useCache, LoadLanguageRequest request)
    {
        isChangingLanguage = true;
        try
        {
            if (useCache && Cache.TryGetCsv(languageCode, out var known))
                SetLanguage(languageCode, known);
            yield return dataSource!.LoadLanguage(languageCode);
            if (dataSource.IsError)
                Log.Error($"[LanguageManager]: 言語ダウンロードエラー：{dataSource.ErrorString}");
            else
                SetLanguage(languageCode, dataSource.LoadedLanguageData!);
        }
        finally
        {
            isChangingLanguage = false;
            request.SetDone(true);
        }
    }

    /// <summary>Shows the game in a language. If any of its texts is faulty, the old language stays.</summary>
    private void SetLanguage(string newLanguageCode, LanguageData data)
    {
        if (GetGlobalLanguageSource() is not { } source)
        {
            Log.Error($"[LanguageManager]: There are no texts of {GlobalSourceName}.");
            return;
        }

        var isWhole = true;
        foreach (var (index, category) in data.Categories.Index())
        {
            if (source.Import(category.Name, category.CsvData, index > 0) is not { } error)
                continue;
            Log.Info($"[LanguageManager]: {category.Name}: {error}");
            isWhole = false;
        }

        if (!isWhole)
            return;
        var oldLanguageCode = CurrentLanguageCode;
        if (oldLanguageCode == newLanguageCode)
            Localization.Refresh();
        SetCurrent(newLanguageCode);
        GameDatabase.SaveLater();
        Cache.Set(data);
        OnLanguageChanged?.Invoke(oldLanguageCode, newLanguageCode);
    }
}
