namespace Engine;

/// <summary>The same words in each language of a book.</summary>
public sealed class ScenarioText(string[] languages, string[] versions)
{
    /// <summary>In the current language, or else in the book's first.</summary>
    public string Current => versions[Math.Max(Array.IndexOf(languages, Localization.CurrentLanguageCode), 0)];
}
