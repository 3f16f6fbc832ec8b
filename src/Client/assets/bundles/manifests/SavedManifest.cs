using Engine;

namespace Brannock.AssetBundles.Utility;

/// <summary>A manifest that is read beside the frame, since thousands of entries take longer than that. A task can wait for it.</summary>
internal sealed class SavedManifest : IWait
{
    public SavedManifest(string sourceName, int version)
    {
        Background.Run(() => ManifestUtil.LoadManifestV2(sourceName, version), manifest =>
        {
            Manifest = manifest;
            KeepWaiting = false;
        });
    }

    /// <summary>Null when the device has none.</summary>
    public CustomBundleManifestV2? Manifest { get; private set; }

    public bool KeepWaiting { get; private set; } = true;
}
