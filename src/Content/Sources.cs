using System.Reflection;

namespace Content;

/// <summary>The folder from which everything is made.</summary>
internal static class Sources
{
    public static string Folder { get; } = typeof(Sources).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(data => data.Key == "Sources").Value!;
}
