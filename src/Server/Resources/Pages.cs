using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Server.Home;
using Server.Shop;
using Server.State;

namespace Server.Resources;

/// <summary>The small web pages that the game shows or opens in a browser, one file for each subject and language.</summary>
/// <param name="playerFolder">Where all of the player's files are.</param>
/// <param name="isOpen">Whether a friend can play on this server.</param>
internal sealed class Pages(string playerFolder, bool isOpen)
{
    public void AddTo(IEndpointRouteBuilder routes)
    {
        routes.MapGet("/web/{language}/{platform:int}/{subject}/{page}", (HttpContext context) =>
            SendAsync(context, $"{context.GetRouteValue("language")}/{context.GetRouteValue("subject")}"));
        routes.MapGet("/web/info/index/{platform:int}/{language}/info", (HttpContext context) =>
            SendAsync(context, $"{context.GetRouteValue("language")}/info"));

        // The game is told this address before it has named its language.
        routes.MapGet("/web/inquiry", (HttpContext context) => SendAsync(context, $"{AcceptedLanguage(context.Request)}/inquiry"));
        routes.MapGet(LocalGate.Site, (HttpContext context) => SendAsync(context, "common/official"));
        routes.MapGet(LocalGate.Site + "/shotai/invitation", (HttpContext context) =>
            SendAsync(context, !Player.IsOpenId(context.Request.Query["code"].ToString()) ? "common/official" : isOpen ? "common/invitation" : "common/meeting"));
    }

    private static string AcceptedLanguage(HttpRequest request) =>
        request.Headers.AcceptLanguage.ToString().StartsWith("en", StringComparison.OrdinalIgnoreCase) ? "en" : "ja";

    /// <summary>
    /// In a page the mark {code} stands for the code of the address, {server} for the server's own address, {folder} for the player's folder,
    /// {boxes} for a list of what is in the treasure boxes, and {tale} for how the world began.
    /// </summary>
    private async Task SendAsync(HttpContext context, string name)
    {
        using var page = typeof(Pages).Assembly.GetManifestResourceStream(name + ".html");
        if (page is null)
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }

        context.Response.ContentType = "text/html; charset=utf-8";
        var text = await new StreamReader(page).ReadToEndAsync(context.RequestAborted);
        var language = name.Split('/')[0];
        var boxes = BoxKind.All.Select(kind => $"<li>{kind.Summary.In(language)}</li>");
        text = text
            .Replace("{boxes}", string.Concat(boxes))
            .Replace("{tale}", Offers.Packs[0].Story!.In(language).Replace("\n\n", "</p>\n<p>"))
            .Replace("{folder}", WebUtility.HtmlEncode(playerFolder))
            .Replace("{server}", LocalGate.AddressFor(context))
            .Replace("{code}", context.Request.Query["code"]);
        await context.Response.WriteAsync(text, context.RequestAborted);
    }
}
