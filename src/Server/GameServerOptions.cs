namespace Server;

/// <summary>What a server is started with.</summary>
public sealed record GameServerOptions
{
    /// <summary>The folder of everything that lasts: accounts, collections, decks.</summary>
    public required string DataFolder { get; init; }

    /// <summary>Where that folder lies beside the player's other files: all that they have to copy to play on elsewhere.</summary>
    public string? PlayerFolder { get; init; }

    /// <summary>Whether each player has a folder of their own, and none of them this one.</summary>
    public bool HasGuests { get; init; }

    /// <summary>The folder that the content builder fills; <see cref="Resources.ContentFolder"/> tells its order.</summary>
    public required string ContentFolder { get; init; }

    /// <summary>Whether every user of this machine may play here; otherwise only whoever is told <see cref="GameServer.Address"/>.</summary>
    public bool IsOpen { get; init; }

    /// <summary>0 takes any free port.</summary>
    public int Port { get; init; }

    /// <summary>The game's own source of time: a held-back answer then waits in game time, and both agree on the date.</summary>
    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>With a seed, all that is left to chance comes out the same each time.</summary>
    public int? Seed { get; init; }

    /// <summary>Whether requests are kept in <see cref="GameServer.Requests"/>.</summary>
    public bool IsUnderTest { get; init; }

    /// <summary>Takes a line for each call that broke the contract and each failure of the server itself.</summary>
    public Action<string> Log { get; init; } = Console.Error.WriteLine;

    /// <summary>Whether what the home screen needs is read on other threads as the server starts; otherwise its first request waits for it.</summary>
    public bool ReadsAhead { get; init; }
}
