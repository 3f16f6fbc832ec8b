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
        new(
            "boards/new",
            """
            alter table board_messages add column is_new integer not null default 0;

            update board_messages set is_new = 1
            where id >= (select json_extract(content, '$.FirstNewMessage') from documents where player_id = owner_id and name = 'profile' and json_valid(content));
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
            "select id, author_id, japanese, english, posted_at, is_new and owner_id = $2 from board_messages where owner_id = $1 order by id desc",
            row => new BoardMessage(row.GetInt32(0), row.GetInt32(1), new Phrase(row.GetString(2), row.GetString(3)), row.GetDateTime(4), row.GetBoolean(5)),
            owner.Id, reader.Id);
    }

    /// <summary>Whether there is a message that the owner has not had in sight yet.</summary>
    public bool HasNewsFor(Player owner) => world.Database.Query("select 1 from board_messages where owner_id = $1 and is_new limit 1", row => true, owner.Id).Count > 0;

    /// <summary>Notes that the owner has had these messages in sight.</summary>
    public void MarkSeen(Player owner, IEnumerable<int> messageIds)
    {
        foreach (var id in messageIds)
            world.Database.Execute("update board_messages set is_new = 0 where id = $1 and owner_id = $2", id, owner.Id);
    }

    public void Post(Player author, Player owner, Phrase text, DateTime time)
    {
        CheckFollows(author, owner);
        world.Database.Execute(
            "insert into board_messages (owner_id, author_id, japanese, english, posted_at, is_new) values ($1, $2, $3, $4, $5, 1)",
            owner.Id, author.Id, text.Japanese, text.English, time);
        world.Database.Execute("delete from board_messages where id in (select id from board_messages where owner_id = $1 order by id desc limit -1 offset $2)", owner.Id, Kept);
        world.Community.Profiles.See(author, time);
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
