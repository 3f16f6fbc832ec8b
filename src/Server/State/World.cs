/*
 * Builds the server's shared services once, in the order of their dependencies, and offers them
 * through read-only properties. Many services receive this object while it is still being built,
 * so their constructors can use only what has been assigned before them. Work on stored data, such
 * as restoring the residents, waits until all services exist.
 */
using Server.Battle;
using Server.Cards;
using Server.Channels;
using Server.Community;
using Server.Economy;
using Server.Faults;
using Server.Guilds;
using Server.Home;
using Server.Residents;
using Server.Resources;
using Server.Versus;

namespace Server.State;

/// <summary>What all parts of the server share.</summary>
internal sealed class World : IDisposable
{
    public World(GameServerOptions options)
    {
        Time = new SteadyTime(options.Time);
        // With a seed, the same calls in the same order give the same draws.
        Random = options.Seed is { } seed ? new Random(seed) : new Random();
        Log = options.Log;
        Content = new ContentFolder(options.ContentFolder);
        Tables = new MasterTables(Content, Log);
        // Nothing awaits this task, so start-up goes on beside it and an exception in it does not
        // reach the constructor.
        if (options.ReadsAhead)
            _ = Task.Run(() => Tables.Printings);
        Database = new Database(options.DataFolder, Time, Log);
        // The database needs the clock to be built, so the clock can take up the database only
        // now, before the services below receive it.
        Time.Continue(Database);
        Players = new Players(Database, Time, options.HasGuests);
        Documents = new Documents(Database);
        Timers = new Timers(Database, Time, Log);
        Ledger = new Ledger(this);
        Presents = new Presents(this);
        Missions = new Missions(this);
        Treasure = new Treasure(this);
        Residents = new Population(this);
        Faults = new FaultSwitches(Time);
        Channels = new ChannelHub(this);
        Rooms = new Rooms(this);
        Channels.Add("rooms", new RoomTopic(this));
        Channels.Add("watcher", Rooms.Spectators);
        Guilds = new GuildRoll(this);
        Channels.Add("chat", Guilds.Chat);
        Arena = new Arena(this);
        Channels.Add("matching", Arena.Matchmaker);
        Community = new Society(this);
        Database.Run(Residents.Restore);
        // The date is null unless the database was restored; otherwise each person's visits get
        // it.
        if (Database.RestoredFrom is { } date)
            Database.Run(() => Players.FindPersons().ForEach(player => Documents.Load<Visits>(player.Id).RestoredFrom = date));
    }

    public SteadyTime Time { get; }

    /// <summary>For every draw and shuffle; belongs within the database's work.</summary>
    public Random Random { get; }

    public Action<string> Log { get; }

    public ContentFolder Content { get; }

    public MasterTables Tables { get; }

    public Database Database { get; }

    public Players Players { get; }

    public Documents Documents { get; }

    public Timers Timers { get; }

    public Ledger Ledger { get; }

    public Deeds Deeds { get; } = new();

    public Presents Presents { get; }

    public Missions Missions { get; }

    public Treasure Treasure { get; }

    public Population Residents { get; }

    public FaultSwitches Faults { get; }

    public ChannelHub Channels { get; }

    public Rooms Rooms { get; }

    public GuildRoll Guilds { get; }

    public Arena Arena { get; }

    public Society Community { get; }

    public void Dispose()
    {
        // Rooms and timers end while the database is still open, since the timers were built on
        // it.
        Rooms.Dispose();
        Timers.Dispose();
        Database.Dispose();
    }
}
