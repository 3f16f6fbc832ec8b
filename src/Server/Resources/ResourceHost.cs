using Microsoft.AspNetCore.Builder;
using Microsoft.Extensions.FileProviders;

namespace Server.Resources;

/// <summary>Hands out the files of the content folder as they are.</summary>
internal static class ResourceHost
{
    private const string Path = "/content";

    public static string BundleAddress(string server, int version) => $"{server}{Path}/bundles/{version}";

    public static string PictureAddress(string server) => $"{server}{Path}/pictures";

    public static void UseContent(this IApplicationBuilder app, ContentFolder content)
    {
        Directory.CreateDirectory(content.Path);
        app.UseStaticFiles(new StaticFileOptions
        {
            RequestPath = Path,
            FileProvider = new PhysicalFileProvider(System.IO.Path.GetFullPath(content.Path)),
            ServeUnknownFileTypes = true,
        });
    }
}
