namespace Game.Const;

/// <summary>How the files of the master tables are called.</summary>
public static class MasterConst
{
    public const string LatestSourceName = "_latest";
    public const string MasterAssetNameFormat = "_{0}.bytes";
}
