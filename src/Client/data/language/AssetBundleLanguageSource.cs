/*
 * Loads a language by requesting the "manifest" text from the bundle named by its code, waiting
 * for it, and handing either parsed texts or an error to SetResult, which ends the load.
 */
using System.Collections;
using Brannock.AssetBundles;
using Engine;

/// <summary>Takes a language from the bundle that is named by its code.</summary>
public sealed class AssetBundleLanguageSource : LanguageDataSourceBase
{
    private const string AssetName = "manifest";

    protected override IEnumerator OnLoadLanguage(string languageCode)
    {
        var request = AssetBundles.RequestAsset<TextAsset>(languageCode, AssetName, false);
        // A null request only waits a frame here, then falls through to the error branch.
        yield return request;
        if (request?.GetAsset<TextAsset>() is { } texts)
            SetResult(LanguageData.Parse(languageCode, texts.Text), "");
        else
            SetResult(null, $"エラー：　アセットバンドル　{languageCode}　には　{languageCode}　というアセットが存在しません");
        // Runs after both outcomes, and only once the text has been parsed.
        AssetBundles.UnloadBundle(languageCode, true, true);
    }
}
