namespace Brannock.Resource;

/// <summary>Paths of a group and an asset in it, such as "ui/open".</summary>
public static class ResourcePath
{
    public static string Make(string? groupName, string assetName) => string.IsNullOrEmpty(groupName) ? assetName : $"{groupName}/{assetName}";

    /// <summary>Takes a path apart; a path without a group has the empty one. False when there is no name in it.</summary>
    public static bool GetGroupNameAndAssetName(string path, out string groupName, out string assetName)
    {
        (groupName, assetName) = path.Split('/', StringSplitOptions.RemoveEmptyEntries) switch
        {
            [] => ("", ""),
            [var asset] => ("", asset),
            [var group, var asset, ..] => (group, asset),
        };
        return assetName.Length > 0;
    }
}
