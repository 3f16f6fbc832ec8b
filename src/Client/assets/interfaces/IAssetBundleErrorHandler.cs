namespace Brannock.AssetBundles.Interfaces;

/// <summary>Tells the player what went wrong with a bundle or a manifest.</summary>
public interface IAssetBundleErrorHandler
{
    /// <returns>Whether the handler has taken care of the failure.</returns>
    bool OnErrorCustom(int statusCode, Action? retryCallback);

    /// <inheritdoc cref="OnErrorCustom"/>
    /// <param name="statusCode">An HTTP status, which may also be one of success.</param>
    /// <param name="retryCallback">Tries again.</param>
    bool OnErrorHttp(int statusCode, Action? retryCallback);
}
