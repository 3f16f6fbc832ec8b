/*
 * Lets players read, write, delete and mark as seen the messages on a profile's board. AddTo ties
 * each path to a handler and to the record its body is read into; the handlers pass the work to
 * the world's Boards, naming the caller and, where the path has an open_id, the board's owner.
 */
using Server.Community;
using Server.State;

namespace Server.Api;

/// <summary>The message boards of profiles.</summary>
internal static class BoardApi
{
    private const int LongestMessage = 60;
    /// <summary>
    /// One break makes two lines, the number that the refusal in Post tells the player.
    /// </summary>
    private const int MostLineBreaks = 1;

    public static void AddTo(ApiRoutes api)
    {
        api.Add<Page>("profile/message/{open_id}/index", Index);
        api.Add<NewMessage>("profile/message/{open_id}/post", Post);
        api.Add<OldMessage>("profile/message/{open_id}/delete", Delete);
        api.Add<SeenMessages>("profile/message/seen", MarkSeen);
    }

    private static object Index(Call call, Page page)
    {
        var owner = call.PlayerAt("open_id");
        var messages = call.World.Community.Boards.Read(call.Player, owner);
        // The total counts the whole board, not the page. Select is lazy: Describe runs only when
        // the answer is written, which ApiRoutes does while still inside the database run.
        return new { total_message_num = messages.Count, messages = page.Of(messages).Select(message => Describe(call, message)) };
    }

    /// <summary>The board lies far down in a profile, so that its messages are still new when this was opened.</summary>
    private static object MarkSeen(Call call, SeenMessages request)
    {
        call.World.Community.Boards.MarkSeen(call.Player, request.MessageIds);
        return Answer.Empty;
    }

    private static object Post(Call call, NewMessage request)
    {
        // The breaks are counted in the text that TypedText returns, not in the raw request.
        var text = TypedText.Lines(request.Message, LongestMessage);
        if (text.Count('\n') > MostLineBreaks)
            throw new Refusal("メッセージは2行までです。", "A message can have two lines at most.");
        // The typed words fill both halves of the phrase, so Choose in Describe gives the same
        // text whichever it picks.
        call.World.Community.Boards.Post(call.Player, call.PlayerAt("open_id"), new Phrase(text, text), call.World.Time.GetServerTime());
        return Answer.Empty;
    }

    private static object Delete(Call call, OldMessage request)
    {
        call.World.Community.Boards.Delete(call.Player, call.PlayerAt("open_id"), request.MessageId);
        return Answer.Empty;
    }

    private static object Describe(Call call, BoardMessage message)
    {
        // Relies on the author of a stored message still being found among the players.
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
            is_new = message.IsNew,
        };
    }

    private sealed record NewMessage(string Message);

    private sealed record OldMessage(int MessageId);

    private sealed record SeenMessages(int[] MessageIds);
}
