using Server.State;

namespace Server.Community;

/// <summary>The message board of each profile. Its owner and their followers read it, and the followers write on it.</summary>
internal sealed class Boards(World world)
{
    public static readonly Migration[] Migrations =
    [
        new(
            "boards",
            """
            create table board_messages (
                id integer primary key autoincrement,
                owner_id integer not null references players (id),
                author_id integer not null references players (id),
                japanese text not null,
                english text not null,
                posted_at text not null
            );

            create index board_messages_by_owner on board_messages (owner_id);
            """),
    ];

    /// <summary>The game shows no more than these; older messages make room.</summary>
    private const int Kept = 100;

    /// <summary>The newest first.</summary>
    public List<BoardMessage> Read(Player reader, Player owner)
    {
        if (reader.Id != owner.Id)
            CheckFollows(reader, owner);
        return world.Database.Query(
            "select id, author_id, japanese, english, posted_at from board_messages where owner_id = $1 order by id desc",
            row => new BoardMessage(row.GetInt32(0), row.GetInt32(1), new Phrase(row.GetString(2), row.GetString(3)), row.GetDateTime(4)),
            owner.Id);
    }

    public void Post(Player author, Player owner, Phrase text, DateTime time)
    {
        CheckFollows(author, owner);
        var id = world.Database.Query(
            "insert into board_messages (owner_id, author_id, japanese, english, posted_at) values ($1, $2, $3, $4, $5) returning id",
            row => row.GetInt32(0),
            owner.Id, author.Id, text.Japanese, text.English, time)[0];
        world.Database.Execute("delete from board_messages where id in (select id from board_messages where owner_id = $1 order by id desc limit -1 offset $2)", owner.Id, Kept);
        var profile = world.Documents.Load<Profile>(owner.Id);
        profile.FirstNewMessage ??= id;
        profile.HasNews = true;
    }

    /// <summary>The owner may delete any message, everybody else their own.</summary>
    public void Delete(Player player, Player owner, int messageId)
    {
        if (world.Database.Execute("delete from board_messages where id = $1 and owner_id = $2 and $3 in (owner_id, author_id)", messageId, owner.Id, player.Id) == 0)
            throw new Refusal("そのメッセージは消せません。", "You cannot delete this message.");
    }

    private void CheckFollows(Player player, Player owner)
    {
        if (!world.Community.Follows.Has(player, owner))
            throw new Refusal("フォローしているプレイヤーのボードだけが使えます。", "You can only use the boards of players you follow.");
    }
}
