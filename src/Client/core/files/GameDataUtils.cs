using Engine;

namespace Brannock.Utility;

/// <summary>The folder that holds the player's own files.</summary>
public static class GameDataUtils
{
    public const string DATA_PATH = "data/";

    public static string DataPath => FileUtils.CombinePath(Files.Persistent, DATA_PATH);

    public static bool DataFileExists(string fileName) => File.Exists(FileUtils.CombinePathInside(DataPath, fileName));

    /// <summary>Makes a folder in the data folder when it is missing and answers its full path.</summary>
    public static string EnsureDataFolder(string folderName) => FileUtils.EnsurePath(FileUtils.CombinePathInside(DataPath, folderName));
}
