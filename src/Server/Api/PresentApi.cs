/*
 * Lists a player's waiting and past presents, hands presents out, and redeems serial codes. Both
 * lists are put into words by the same Describe. A redeemed code pays nothing directly: its
 * rewards are sent as a present, which the player then takes through present/receive.
 */
using Server.Home;
using Server.State;

namespace Server.Api;

/// <summary>The present box, and the serial codes that fill it.</summary>
internal static class PresentApi
{
    public static void AddTo(ApiRoutes api)
    {
        api.Add("present/index", call => Describe(call, call.World.Presents.WaitingFor(call.Player)));
        api.Add("present/history", call => Describe(call, call.World.Presents.Of(call.Player).History));
        api.Add<Receipt>("present/receive", Receive);
        api.Add<Entry>("serial_code/input", Redeem);
    }

    private static object Receive(Call call, Receipt request) => Holdings.After(call, call.World.Presents.Receive(call.Player, request.PresentIds));

    private static object Redeem(Call call, Entry request)
    {
        if (!SerialCodes.All.TryGetValue(request.Code, out var rewards))
            throw new Refusal("そのようなコードはありません。", "There is no such code.");
        // Add returns false when the player's set already holds the code, so this one call both
        // checks and records the use. An unknown code is refused above and so is not recorded.
        if (!call.Load<SerialCodes>().Used.Add(request.Code))
            throw new Refusal("このコードはすでに使いました。", "You have used this code before.");
        call.World.Presents.Send(call.Player, new("シリアルコードの特典", "For your serial code"), rewards);
        return Answer.Empty;
    }

    /// <summary>
    /// A received present carries received_at; one not yet received carries expired_at instead,
    /// which is null when it has no expiry.
    /// </summary>
    private static object Describe(Call call, List<Present> presents) => new
    {
        presents = presents.Select(present => call.Describe(
            present.Reward,
            ("user_present_id", present.Id),
            ("message", call.Player.Choose(present.Message)),
            ("created_at", present.CreatedAt.WithOffset()),
            present.ReceivedAt is { } time ? ("received_at", time.WithOffset()) : ("expired_at", present.ExpiresAt?.WithOffset()))),
    };

    private sealed record Receipt(HashSet<int> PresentIds);

    private sealed record Entry(string Code);
}
