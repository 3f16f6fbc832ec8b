namespace Brannock.AssetBundles.Interfaces;

public interface IAssetBundleSettings
{
    string BaseUrl { get; }

    int BaseVersion { get; }

    /// <param name="startupOnly">Whether to leave out the sources that the game starts without.</param>
    /// <param name="useBackup">Whether to leave out those of which no copy came with the program.</param>
    List<string> GetSourceNames(bool startupOnly, bool useBackup);
}
