using Brannock.AssetBundles.Interfaces;

namespace Brannock.AssetBundles.Manager;

/// <param name="RootSource">The folder of the platform's own bundles.</param>
/// <param name="Settings">Names the sources and the caches.</param>
/// <param name="ServiceManager">Runs the service's tasks.</param>
/// <param name="ErrorHandler">Tells the player of failures.</param>
/// <param name="VersionHandler">Null to take the version from the settings.</param>
public readonly record struct ServiceSetupArgs(
    string RootSource,
    AssetBundleSettings Settings,
    AssetBundleServiceManager ServiceManager,
    IAssetBundleErrorHandler ErrorHandler,
    IAssetBundleVersionHandler? VersionHandler);
