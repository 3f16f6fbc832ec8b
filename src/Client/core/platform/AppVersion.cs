using System.Globalization;

/// <summary>What the program is called and which version it is, as the store shows it and servers are told.</summary>
public static class AppVersion
{
    public const string ApplicationId = "ninefold";

    private static string version = "";
    private static string build = "";

    public static string BundleVersion() => BundleVersionForAndroid();

    public static string BundleVersionForAndroid() => version = Program.ToString(3);

    /// <summary>Rises with every release.</summary>
    public static string BuildNumberForAndroid() =>
        build = ((((Program.Major * 100) + Program.Minor) * 100) + Program.Build).ToString(CultureInfo.InvariantCulture);

    public static string BundleVersionForIos() => version;

    public static string BuildNumberForIos() => build;

    public static string BundleVersionForEditor() => version;

    public static string BuildNumberForEditor() => build;

    private static Version Program => typeof(AppVersion).Assembly.GetName().Version!;
}
