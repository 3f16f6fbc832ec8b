using Server.Community;
using Server.State;

namespace Server.Api;

/// <summary>The message boards of profiles.</summary>
internal static class BoardApi
{
    private const int LongestMessage = 60;
    private const int MostLineBreaks = 1;

    public static void AddTo(ApiRoutes api)
    {
        api.Add<Page>("profile/message/{open_id}/index", Index);
        api.Add<NewMessage>("profile/message/{open_id}/post", Post);
        api.Add<OldMessage>("profile/message/{open_id}/delete", Delete);
    }

    private static object Index(Call call, Page page)
    {
        var owner = call.PlayerAt("open_id");
        var messages = call.World.Community.Boards.Read(call.Player, owner);
        var firstNew = owner.Id == call.Player.Id ? MarkRead(call.Load<Profile>()) : null;
        return new { total_message_num = messages.Count, messages = page.Of(messages).Select(message => Describe(call, message, message.Id >= firstNew)) };
    }

    /// <summary>The first message that the owner had not read before.</summary>
    private static int? MarkRead(Profile profile)
    {
        var firstNew = profile.FirstNewMessage;
        (profile.FirstNewMessage, profile.HasNews) = (null, false);
        return firstNew;
    }

    private static object Post(Call call, NewMessage request)
    {
        var text = TypedText.Lines(request.Message, LongestMessage);
        if (text.Count('\n') > MostLineBreaks)
            throw new Refusal("メッセージは2行までです。", "A message can have two lines at most.");
        call.World.Community.Boards.Post(call.Player, call.PlayerAt("open_id"), new Phrase(text, text), call.World.Time.GetServerTime());
        return Answer.Empty;
    }

    private static object Delete(Call call, OldMessage request)
    {
        call.World.Community.Boards.Delete(call.Player, call.PlayerAt("open_id"), request.MessageId);
        return Answer.Empty;
    }

    private static object Describe(Call call, BoardMessage message, bool isNew)
    {
        var author = call.Players.Find(message.AuthorId)!;
        return new
        {
            message_id = message.Id,
            open_id = author.OpenId,
            plate_id = author.PlateId,
            name = author.Name,
            level = author.Level,
            message = call.Player.Choose(message.Text),
            posted_at = message.PostedAt,
            is_new = isNew,
        };
    }

    private sealed record NewMessage(string Message);

    private sealed record OldMessage(int MessageId);
}
