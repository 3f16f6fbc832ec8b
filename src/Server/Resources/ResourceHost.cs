using Microsoft.AspNetCore.Builder;
using Microsoft.Extensions.FileProviders;

namespace Server.Resources;

/// <summary>Hands out the files of the content folder as they are.</summary>
internal static class ResourceHost
{
    private const string Place = "/content";

    public static string BundleAddress(string server, int version) => $"{server}{Place}/bundles/{version}";

    public static string PictureAddress(string server) => $"{server}{Place}/pictures";

    public static void UseContent(this IApplicationBuilder app, ContentFolder content)
    {
        Directory.CreateDirectory(content.Root);
        app.UseStaticFiles(new StaticFileOptions
        {
            RequestPath = Place,
            FileProvider = new PhysicalFileProvider(content.Root),
            ServeUnknownFileTypes = true,
        });
    }
}
