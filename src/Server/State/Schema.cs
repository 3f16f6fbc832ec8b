namespace Server.State;

/// <summary>How the tables came to be. A step that has once been released stays as it is; changes are new steps at the end.</summary>
internal static class Schema
{
    public static readonly string[] Steps =
    [
        """
        create table players (
            id integer primary key autoincrement,
            client_key text not null unique,
            session_key text unique,
            linkage_id text unique,
            linkage_key text,
            name text not null,
            language text not null,
            registered_at text not null,
            plate_id integer not null default 10000101,
            level integer not null default 1,
            exp integer not null default 0,
            free_crystal integer not null default 0,
            toll_crystal integer not null default 0,
            medal integer not null default 0,
            battle_watching_allow integer not null default 1
        );

        create table documents (
            player_id integer not null references players (id),
            name text not null,
            content text not null,
            primary key (player_id, name)
        ) without rowid;
        """,
    ];
}
