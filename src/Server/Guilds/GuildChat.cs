/*
 * Keeps a guild's conversation in the database and passes it on live to members who have its topic
 * open. A typed message enters through OnMessage, which checks membership and hands it to Say; Say
 * stamps and stores it, trims the table and sends it to the listeners. Log and LatestTimestamp
 * read the stored rows, while joining and leaving are sent live and not stored. Membership is
 * looked up anew through world.Guilds, so GuildRoll has to change its rows before it calls
 * ShutOutStrangers.
 */
using System.Text.Json;
using Server.Api;
using Server.Channels;
using Server.State;

namespace Server.Guilds;

/// <summary>Topics "chat:…", one for each guild and for its members alone, and the latest of what was said there.</summary>
internal sealed class GuildChat(World world) : ITopic
{
    public static readonly Migration[] Migrations =
    [
        new(
            "guilds/chat",
            """
            create table guild_messages (
                guild_id integer not null references guilds (id) on delete cascade,
                timestamp integer not null,
                player_id integer not null references players (id),
                text_ja text not null,
                text_en text not null,
                primary key (guild_id, timestamp)
            ) without rowid;
            """),
    ];

    private const int LongestMessage = 200;
    /// <summary>
    /// Counted per guild; Say deletes what goes beyond it.
    /// </summary>
    private const int KeptMessages = 200;

    /// <summary>
    /// Goes out as the number in "action", so the values are part of what the game reads.
    /// </summary>
    private enum Happening
    {
        Join = 0,
        Talk = 1,
        Leave = 2,
        Delete = 3,
    }

    /// <summary>
    /// A player of guild 7 is let into the place "7" and into no other.
    /// </summary>
    public bool Admits(Member newcomer) => GuildOf(newcomer) is not null;

    public void OnJoined(Member member) => TellPresence(member, Happening.Join);

    public void OnLeft(Member member) => TellPresence(member, Happening.Leave);

    public void OnMessage(Member member, JsonElement payload)
    {
        var text = TypedText.Lines(Contract.Read<Words>(payload).Text, LongestMessage);
        // Asked again for each message, since a player can lose their membership while the topic
        // is still open to them.
        if (GuildOf(member) is not { } guildId)
            throw new Refusal(ResultCode.Refused);
        var author = world.Players.Find(member.PlayerId)!;
        // Typed text has one language, so it stands for both. Readers of either then get the same
        // words.
        Say(guildId, author, new Phrase(text, text), world.Time.GetServerTime());
        world.Deeds.Tell(author, new Deed(DeedKind.ChatWritten));
    }

    /// <summary>
    /// The clock moves to the given time or one past its last value, whichever is later. With the
    /// clock at 1000, a message at 1000 gets 1001, and one at 5000 gets 5000.
    /// </summary>
    public void Say(int guildId, Player author, Phrase text, DateTime time)
    {
        // A message is known by its timestamp, so none is given out twice, not even that of a deleted one.
        var timestamp = world.Database.Query(
            "update guilds set chat_clock = max(chat_clock + 1, $2) where id = $1 returning chat_clock", row => row.GetInt64(0), guildId, time.WithOffset().ToUnixTimeMilliseconds())[0];
        world.Database.Execute("insert into guild_messages values ($1, $2, $3, $4, $5)", guildId, timestamp, author.Id, text.Japanese, text.English);
        // The subquery finds the 201st newest message, and it goes with whatever is older. With
        // 200 or fewer it yields null, the comparison is not true, and nothing is deleted.
        world.Database.Execute(
            "delete from guild_messages where guild_id = $1 and timestamp <= (select timestamp from guild_messages where guild_id = $1 order by timestamp desc limit 1 offset $2)",
            guildId, KeptMessages);
        world.Community.Profiles.See(author, time);
        // Sent one by one rather than to the whole topic, because each listener gets the text in
        // their own choice of language.
        foreach (var listener in Listeners(guildId))
            listener.Send(Describe(Happening.Talk, author, timestamp, world.Players.Find(listener.PlayerId)!.Choose(text)));
    }

    /// <summary>
    /// Rows hold just the author's id, so old messages show the name, level and plate that the
    /// author has now.
    /// </summary>
    public IEnumerable<object> Log(int guildId, Player reader) => world.Database.Query(
            "select player_id, timestamp, text_ja, text_en from guild_messages where guild_id = $1 order by timestamp",
            row => (Author: row.GetInt32(0), Timestamp: row.GetInt64(1), Text: reader.Choose(row.GetString(2), row.GetString(3))),
            guildId)
        .Select(message => Describe(Happening.Talk, world.Players.Find(message.Author)!, message.Timestamp, message.Text));

    /// <summary>0 where nothing was said.</summary>
    public long LatestTimestamp(int guildId) =>
        world.Database.Query("select coalesce(max(timestamp), 0) from guild_messages where guild_id = $1", row => row.GetInt64(0), guildId)[0];

    /// <returns>Whether the author had written such a message.</returns>
    public bool Delete(int guildId, Player author, long timestamp)
    {
        // The author is part of the condition, so somebody else's message counts as not found.
        if (world.Database.Execute("delete from guild_messages where guild_id = $1 and timestamp = $2 and player_id = $3", guildId, timestamp, author.Id) == 0)
            return false;
        // The author is left out here and learns of it from the return value.
        foreach (var listener in Listeners(guildId).Where(listener => listener.PlayerId != author.Id))
            listener.Send(new { action = (int)Happening.Delete, timestamp });
        return true;
    }

    /// <summary>
    /// Has to run after the membership or the guild is deleted; before that, GuildOf still finds
    /// the guild and nobody is closed.
    /// </summary>
    public void ShutOutStrangers(int guildId)
    {
        foreach (var stranger in Listeners(guildId).Where(listener => GuildOf(listener) is null))
            stranger.Close();
    }

    private static object Describe(Happening action, Player player, long timestamp, string text) =>
        new { action = (int)action, open_id = player.OpenId, name = player.Name, level = player.Level, plate_id = player.PlateId, timestamp, text };

    /// <summary>
    /// A copy, so that a loop over it is not disturbed if sending or closing changes who is in the
    /// channel.
    /// </summary>
    private List<Member> Listeners(int guildId) => [.. world.Channels.MembersOf($"chat:{guildId}")];

    /// <summary>The guild of the topic, if the player is in it.</summary>
    private int? GuildOf(Member member) =>
        world.Players.Find(member.PlayerId) is { } player && world.Guilds.MembershipOf(player)?.GuildId is { } id && member.Place == $"{id}" ? id : null;

    private void TellPresence(Member member, Happening action)
    {
        // Somebody who has lost their membership leaves without a word. The time is the plain
        // present one and does not move the guild's chat clock.
        if (GuildOf(member) is not null)
            world.Channels.Send(member.Topic, Describe(action, world.Players.Find(member.PlayerId)!, world.Time.GetUtcNow().ToUnixTimeMilliseconds(), ""));
    }

    private sealed record Words(string Text);
}
