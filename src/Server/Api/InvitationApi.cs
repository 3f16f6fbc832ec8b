using Server.Economy;
using Server.State;

namespace Server.Api;

/// <summary>Players bring each other into the game.</summary>
internal static class InvitationApi
{
    /// <summary>What the first friend earns their host, the second, and so on.</summary>
    private static readonly Reward[][] tiers =
    [
        [Reward.Crystals(100)],
        [Reward.Keys(2)],
        [Reward.Tickets(Items.PackTicket, 2)],
        [Reward.Medals(500)],
        [Reward.Crystals(500)],
    ];

    public static void AddTo(ApiRoutes api)
    {
        api.Add("invitation/index", Index);
        api.Add("invitation/invited/{code}", Accept);
    }

    private static object Index(Call call) => new
    {
        invitation_id = call.Player.Id,
        rewards = tiers.Select(tier => call.World.Ledger.Describe(call.Player, tier)),
        invite_count = call.Load<Invitations>().Guests.Count,
    };

    /// <summary>The code of an invitation is the open id of who sent it.</summary>
    private static object Accept(Call call)
    {
        var guest = call.Load<Invitations>();
        if (call.Players.FindByOpenId(call.Text("code")) is not { } host || host.Id == call.Player.Id)
            throw new Refusal("その招待はありません。", "There is no such invitation.");
        if (guest.Host is not null)
            throw new Refusal("招待はすでに受けています。", "You have already accepted an invitation.");

        guest.Host = host.Id;
        var invitations = call.World.Documents.Load<Invitations>(host.Id);
        call.World.Presents.Send(host, new("友だちを招待した報酬", "For inviting a friend"), tiers.ElementAtOrDefault(invitations.Guests.Count) ?? []);
        invitations.Guests.Add(call.Player.Id);
        invitations.HasNews = true;
        return Answer.Empty;
    }
}
