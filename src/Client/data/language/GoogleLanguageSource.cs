using System.Collections;
using Engine;

/// <summary>Takes the texts of all languages from the sheet that they are written in, as it is now.</summary>
public sealed class GoogleLanguageSource : LanguageDataSourceBase
{
    protected override IEnumerator OnLoadLanguage(string languageCode)
    {
        yield return Wait.Until(() => Localization.Sources.Count > 0);
        using var request = WebRequest.Get(Localization.Sources[0].SheetAddress);
        request.Send();
        yield return request;
        if (request.Error is { } error)
            SetResult(null, error);
        else
            SetResult(LanguageData.Parse(languageCode, request.Text), "");
    }
}
