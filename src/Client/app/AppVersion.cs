/// <summary>What the program is called and which version it is, as the store shows it and servers are told.</summary>
public static class AppVersion
{
    public const string ApplicationId = "ninefold";

    public static string BundleVersion() => typeof(AppVersion).Assembly.GetName().Version!.ToString(3);
}
