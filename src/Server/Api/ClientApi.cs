/*
 * Serves a game from its first contact until it has a session: where to find things, which data to
 * fetch, and how to get an account. Register makes a new one and fills it through Welcome. Moving
 * an account takes three calls: the old device asks for an id and password, the new one may check
 * them with ConfirmLinkage, and Link then takes the account over. Register and Link both end by
 * starting a session.
 */
using Server.Economy;
using Server.Resources;
using Server.State;

namespace Server.Api;

/// <summary>What a game needs before it has a session: addresses, data version, an account, or one from another device.</summary>
internal static class ClientApi
{
    private const int WelcomeCrystals = 300;

    public static void AddTo(ApiRoutes api)
    {
        api.AddOpen("client/distributor", TellAddresses);
        api.AddOpen("client/assetbundle_version", TellDataVersion);
        api.AddOpen<Registration>("client/register", Register);
        // This one needs a session, because the linkage is issued for the calling player; the
        // other routes here are open.
        api.Add("client/linkage_password", IssueLinkage);
        api.AddOpen<Linkage>("client/confirm_linkage", ConfirmLinkage);
        api.AddOpen<Linkage>("client/link", Link);
    }

    private static object TellAddresses(Call call) => new
    {
        url = $"{call.Address}/api/",
        webview_url = $"{call.Address}/web",
        inquiry_url_detail = new { uploadable = $"{call.Address}/web/inquiry", not_uploadable = $"{call.Address}/web/inquiry" },
        resource_url = ResourceHost.PictureAddress(call.Address),
        official_url = call.SiteAddress,
        is_examination = false,
    };

    private static object TellDataVersion(Call call)
    {
        var version = call.World.Content.Version;
        return new { assetbundle = new { url = ResourceHost.BundleAddress(call.Address, version), version } };
    }

    private static object Register(Call call, Registration request)
    {
        // Any language other than "en", a missing translation included, is stored as "ja".
        var player = call.Players.Register(Player.CheckName(request.PlayerName), request.Language == "en" ? "en" : "ja", out var clientId);
        Welcome(player, call.World);
        return new { client_id = clientId, open_id = player.OpenId, session_id = call.Players.StartSession(player) };
    }

    /// <summary>An account begins with crystals for a first pack, and a card and a shield as keepsakes. Its first deck is the player's choice.</summary>
    private static void Welcome(Player player, World world)
    {
        // With no beginner cards in the tables the plate is 0, and the Take(1) below then adds no
        // card to the grant.
        player.PlateId = world.Tables.BeginnerCards.FirstOrDefault()?.BaseId ?? 0;
        world.Ledger.Grant(player, [
            Reward.Crystals(WelcomeCrystals),
            .. world.Tables.BeginnerCards.Take(1).Select(card => Reward.Card(card.Id)),
            .. world.Tables.BeginnerShields.Take(1).Select(shield => Reward.Shield(shield.Id)),
        ]);
    }

    private static object IssueLinkage(Call call)
    {
        var (id, password) = call.Players.IssueLinkage(call.Player);
        return new { linkage_id = id, linkage_password = password };
    }

    /// <summary>A wrong id or password is answered by the missing payload alone.</summary>
    private static object? ConfirmLinkage(Call call, Linkage request) =>
        call.Players.FindByLinkage(request.LinkageId, request.LinkagePassword) is { } player
            ? new { open_id = player.OpenId, player_name = player.Name, language = player.Language, level = player.Level }
            : null;

    private static object Link(Call call, Linkage request)
    {
        // The same lookup as in ConfirmLinkage, but here a mismatch is a refusal with a message,
        // since there is no account to go on with.
        var player = call.Players.FindByLinkage(request.LinkageId, request.LinkagePassword)
            ?? throw new Refusal("IDまたはパスワードが違います。", "Wrong ID or password.");
        call.World.Channels.ShutOut(player);
        // The members are evaluated from top to bottom, so Move runs before StartSession;
        // reordering them would reorder those calls too.
        return new
        {
            client_id = call.Players.Move(player),
            open_id = player.OpenId,
            session_id = call.Players.StartSession(player),
            player_name = player.Name,
            language = player.Language,
        };
    }

    private sealed record Registration(int Os, string DeviceInfo, string PlayerName, string Language);

    private sealed record Linkage(string LinkageId, string LinkagePassword);
}
