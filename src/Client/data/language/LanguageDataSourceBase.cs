using System.Collections;

/// <summary>Where the texts of a language come from. A load ends with texts or with an error.</summary>
public abstract class LanguageDataSourceBase
{
    public bool IsDone => LoadedLanguageData is not null || IsError;

    public bool IsError => ErrorString.Length > 0;

    /// <summary>Empty when nothing is wrong.</summary>
    public string ErrorString { get; private set; } = "";

    public LanguageData? LoadedLanguageData { get; private set; }

    /// <summary>A task that loads a language anew.</summary>
    public IEnumerator LoadLanguage(string languageCode)
    {
        Reset();
        return OnLoadLanguage(languageCode);
    }

    public void Reset() => SetResult(null, "");

    public void SetResult(LanguageData? data, string errorString) => (LoadedLanguageData, ErrorString) = (data, errorString);

    /// <summary>Ends by calling <see cref="SetResult"/>.</summary>
    protected abstract IEnumerator OnLoadLanguage(string languageCode);
}
