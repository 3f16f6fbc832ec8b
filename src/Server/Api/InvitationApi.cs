using Server.State;

namespace Server.Api;

/// <summary>Players bring each other into the game.</summary>
internal static class InvitationApi
{
    public static void AddTo(ApiRoutes api) => api.Add("invitation/invited/{code}", Accept);

    /// <summary>The code of an invitation is the open id of who sent it.</summary>
    private static object Accept(Call call)
    {
        var guest = call.Load<Invitations>();
        if (call.Players.FindByOpenId(call.Text("code")) is not { } host || host.Id == call.Player.Id)
            throw new Refusal("その招待はありません。", "There is no such invitation.");
        if (guest.Host is not null)
            throw new Refusal("招待はすでに受けています。", "An invitation was accepted before.");

        guest.Host = host.Id;
        var invitations = call.World.Documents.Load<Invitations>(host.Id);
        invitations.Guests.Add(call.Player.Id);
        invitations.HasNews = true;
        return Answer.Empty;
    }
}
