using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Server.Cards;

namespace Server.Shop;

/// <summary>The web page that tells what a deck or fixed pack holds.</summary>
internal static class SetPages
{
    public static string AddressOf(string server, string language, SetOffer offer) => $"{server}/web/shop/{language}/{offer.Id}";

    public static void MapSetPages(this IEndpointRouteBuilder routes, MasterTables tables) => routes.MapGet("/web/shop/{language}/{id:int}", (HttpContext context, string language, int id) =>
        Offers.Decks.Concat(Offers.FixedPacks).FirstOrDefault(offer => offer.Id == id) is { } offer
            ? Results.Content(Write(offer, language, tables, LocalGate.AddressFor(context)), "text/html; charset=utf-8")
            : Results.NotFound());

    private static string Write(SetOffer offer, string language, MasterTables tables, string server)
    {
        var lines = offer.Contents(tables).CountBy(printing => printing).Select(count => $"<li>{Text(count.Key.Title)}{Text(new($"（{count.Key.Rarity}）", $" ({count.Key.Rarity}) "))}×{count.Value}</li>");
        return $"""
            <!doctype html>
            <meta charset="utf-8">
            <title>{Text(offer.Name)}</title>
            <img src="{ShopPictures.Scene(server, offer.Picture)}" alt="">
            <p>{Text(offer.Description)}</p>
            <ul>{string.Concat(lines)}</ul>
            """;

        string Text(Phrase phrase) => WebUtility.HtmlEncode(phrase.In(language));
    }
}
