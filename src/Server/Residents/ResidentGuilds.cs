/*
 * Fills the guilds of residents at the start and afterwards plays the residents' side in guild
 * matters. Settle founds the houses once, through Population.Settle. From then on RunErrands does
 * the delayed work: it answers requests and invitations that are old enough and carries out the
 * visits that OnJoined has stored in guild_visits. Delays are measured against the server time, so
 * a late call catches up on whatever has been waiting.
 */
using Server.Guilds;
using Server.State;

namespace Server.Residents;

/// <summary>
/// The guilds that residents keep, and how they deal with a player: they answer requests and invitations, greet a newcomer, invite a player once,
/// and one of them comes to a guild that has just been founded.
/// </summary>
internal sealed class ResidentGuilds(World world)
{
    public static readonly Migration[] Migrations =
    [
        new(
            "residents/guild_visits",
            """
            create table guild_visits (
                guild_id integer not null references guilds (id) on delete cascade,
                player_id integer not null references players (id),
                due_at text not null
            );
            """),
    ];

    /// <summary>One in so many residents declines every invitation.</summary>
    private const int Aloof = 4;

    /// <summary>
    /// An offer must be this old before it is answered. RunErrands subtracts the delay from the
    /// present time and asks for the offers made until then.
    /// </summary>
    private static readonly TimeSpan answerDelay = TimeSpan.FromSeconds(20);
    private static readonly TimeSpan visitDelay = TimeSpan.FromSeconds(10);

    /// <summary>From the weakest to the strongest.</summary>
    private static readonly (string Name, Phrase Description, int AcceptCondition, int Size)[] houses =
    [
        ("First Fold", new("はじめたばかりの人、大歓迎！", "Just begun? Come right in!"), 0, 9),
        ("Tea & Cranes", new("お茶を飲みながら、のんびり一戦。", "A cup of tea, then a battle or two."), 0, 13),
        ("紙の舟", new("ログインは週に一度でも大丈夫です。", "Once a week is often enough."), 1, 11),
        ("ちょうちん坂", new("夜ふかしのデッキ好きが集まっています。", "For those who build decks till late."), 0, 16),
        ("Ember Wing", new("今月は上位を目指します。", "We mean to climb this month."), 1, 15),
        ("Nine Crowns", new("頂点をめざす人だけ、どうぞ。", "For those who aim at the very top."), 1, 19),
    ];

    /// <summary>
    /// Settle gives each house four of these, drawn without repeats.
    /// </summary>
    private static readonly Phrase[] chatNotes =
    [
        new("今月もよろしくおねがいします！", "Here's to a good month, everybody!"),
        new("ランク対戦で勝つと、ギルドの順位も上がりますよ。", "Every ranked win lifts the guild in its ranking, too."),
        new("シールドの並びを変えたら、急に勝てるようになりました。", "I put my shields in another order, and all of a sudden I'm winning."),
        new("デイリーミッション、忘れずに。", "Don't forget the daily missions."),
        new("後列に回復役を置くのが最近のお気に入りです。", "A healer in the back row is my favourite thing lately."),
        new("さっきの対戦、ライフ1で逆転しました！", "Just turned a battle round with one life left!"),
    ];

    /// <summary>
    /// Visit puts the player's name in place of {0}, in both languages.
    /// </summary>
    private static readonly Phrase[] greetings =
    [
        new("{0}さん、ようこそ！", "Welcome, {0}!"),
        new("{0}さん、いらっしゃい。よろしくおねがいします。", "Hello {0}, good to have you with us."),
        new("{0}さんが来てくれた！　いっしょにがんばりましょう。", "{0} is here! Let's do our best together."),
    ];

    private GuildRoll Guilds => world.Guilds;

    /// <summary>
    /// Population remembers the share "guilds", so the body runs once for a state file and later
    /// calls do nothing. Its random numbers are seeded from that name.
    /// </summary>
    public void Settle() => world.Residents.Settle("guilds", (residents, random) =>
    {
        // With 150 residents and 6 houses, each neighbourhood has 25. A remainder would form a
        // further chunk, which Zip drops. There must be at least as many residents as houses, as
        // Chunk throws on a size of 0.
        var neighbourhoods = residents.Chunk(residents.Count / houses.Length);
        foreach (var ((name, description, condition, size), neighbours) in houses.Zip(neighbourhoods))
        {
            // Reversed, the strongest of the neighbourhood come first: the first founds the house
            // and the second becomes its submaster. Those beyond the house's size stay without a
            // guild, which leaves SendNewcomer somebody to send.
            var members = neighbours.Reverse().Take(size).ToList();
            var id = Guilds.Found(members[0], name, description, condition);
            foreach (var (place, member) in members.Index().Skip(1))
                Guilds.Admit(id, member, place == 1 ? Role.SubMaster : Role.Member);
            var notes = chatNotes.ToArray();
            random.Shuffle(notes);
            // Counting down writes the oldest note first: 16 * 170 = 2720 minutes ago, then 1530,
            // 680 and 170.
            for (var i = 4; i > 0; i--)
                Guilds.Chat.Say(id, random.Pick(members), notes[i], world.Time.GetServerTime().AddMinutes(-i * i * 170));
        }
    });

    /// <summary>Does what has fallen due since the last look.</summary>
    public void RunErrands()
    {
        var now = world.Time.GetServerTime();
        // Residents who lead a guild accept every request; those to a guild led by a person are
        // left for that person.
        foreach (var (guildId, playerId) in Guilds.Requests.MadeUntil(now - answerDelay).Where(request => Guilds.MasterOf(request.GuildId).IsResident))
            Answer(Guilds.Requests, guildId, world.Players.Find(playerId)!, isYes: true);
        foreach (var (guildId, playerId) in Guilds.Invitations.MadeUntil(now - answerDelay))
        {
            // Only invited residents are answered for here. Resident 8 declines, as 8 % 4 is 0,
            // and resident 9 accepts.
            if (world.Players.Find(playerId) is { IsResident: true } resident)
                Answer(Guilds.Invitations, guildId, resident, resident.Id % Aloof != 0);
        }

        var visits = world.Database.Query("delete from guild_visits where due_at <= $1 returning guild_id, player_id", row => (row.GetInt32(0), row.GetInt32(1)), now);
        foreach (var (guildId, playerId) in visits)
            Visit(guildId, world.Players.Find(playerId)!);
    }

    /// <summary>
    /// The visit is stored as well as timed, so any later RunErrands can carry it out, not just the
    /// one started here.
    /// </summary>
    public void OnJoined(int guildId, Player player)
    {
        world.Database.Execute("insert into guild_visits values ($1, $2, $3)", guildId, player.Id, world.Time.GetServerTime() + visitDelay);
        world.Timers.After(visitDelay, RunErrands);
    }

    /// <summary>The first guild with room invites a player who looks for invitations for the first time.</summary>
    public void InviteOnce(Player player)
    {
        // The flag takes the result of Add, so a player whom no guild could invite, or whose
        // invitation was not added, gets another try next time. The guild chosen is the last in
        // Recommend's order that a resident leads.
        var visits = world.Documents.Load<Visits>(player.Id);
        if (!visits.WasInvitedToGuild && Guilds.Recommend(int.MaxValue).LastOrDefault(guild => Guilds.MasterOf(guild.Id).IsResident) is { } inviting)
            visits.WasInvitedToGuild = Guilds.Invitations.Add(inviting.Id, player);
    }

    /// <summary>
    /// Removing the offer is all that a refusal takes. Accept runs only if the offer was still
    /// there to remove.
    /// </summary>
    private void Answer(GuildOffers offers, int guildId, Player player, bool isYes)
    {
        // An earlier answer may have ended this offer.
        if (offers.Remove(guildId, player) && isYes)
            Guilds.Accept(guildId, player);
    }

    private void Visit(int guildId, Player player)
    {
        // The player may have left or changed guilds during the delay; then nobody greets them.
        if (Guilds.MembershipOf(player) is not { } membership || membership.GuildId != guildId)
            return;
        var hosts = Guilds.MembersOf(guildId).Select(member => world.Players.Find(member.PlayerId)!).Where(member => member.IsResident).ToList();
        // A master has nobody above them to be welcomed by, so they are sent a member instead.
        // Others are greeted by a random resident of the guild, or by nobody if it has none.
        if (membership.Role == Role.Master)
        {
            SendNewcomer(guildId);
        }
        else if (hosts.Count > 0)
        {
            var (japanese, english) = world.Random.Pick(greetings);
            Guilds.Chat.Say(guildId, world.Random.Pick(hosts), new Phrase(japanese.Replace("{0}", player.Name), english.Replace("{0}", player.Name)), world.Time.GetServerTime());
        }
    }

    private void SendNewcomer(int guildId)
    {
        // Residents are listed from the weakest, so the weakest without a guild goes. If the guild
        // is full or no resident is free, nothing happens.
        if (Guilds.IsFull(guildId) || world.Residents.All().FirstOrDefault(resident => Guilds.MembershipOf(resident) is null) is not { } newcomer)
            return;
        // Condition 0 lets the newcomer straight in. Otherwise they ask like anybody else, and
        // RunErrands leaves a request to a person's guild for its master to answer.
        if (Guilds.Find(guildId)!.AcceptCondition == 0)
            Guilds.Admit(guildId, newcomer);
        else
            Guilds.Requests.Add(guildId, newcomer);
    }
}
