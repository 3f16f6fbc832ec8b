using Brannock.AssetBundles.Interfaces;

/// <summary>Says nothing, for loads whose failure is told by somebody else.</summary>
public sealed class EmptyAssetBundleErrorWrapper : IAssetBundleErrorHandler
{
    private static readonly EmptyAssetBundleErrorWrapper instance = new();

    private EmptyAssetBundleErrorWrapper()
    {
    }

    public static EmptyAssetBundleErrorWrapper Get() => instance;

    public bool OnErrorCustom(int statusCode, Action? retryCallback) => false;

    public bool OnErrorHttp(int statusCode, Action? retryCallback) => false;
}
