using System.Globalization;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Server.Cards;
using Server.Channels;
using Server.Economy;
using Server.State;

namespace Server.Api;

/// <summary>One call of the API: who makes it, what its path says, and the server's state around it.</summary>
internal sealed class Call(HttpContext context, World world, Player? player)
{
    public World World => world;

    public MasterTables Tables => world.Tables;

    public Players Players => world.Players;

    /// <summary>Who calls. Calls without a session have none.</summary>
    public Player Player => player ?? throw new InvalidOperationException($"{context.Request.Path} is open to everybody");

    /// <summary>Where the caller reaches this server, without a slash at the end.</summary>
    public string Address => LocalGate.AddressFor(context);

    /// <summary>The same for channels.</summary>
    public string SocketAddress => ChannelHub.AddressFor(context);

    /// <summary>Where a browser finds the game's site.</summary>
    public string SiteAddress => LocalGate.SiteFor(context);

    /// <summary>What a placeholder of the path stands for.</summary>
    public string Text(string placeholder) => (string)context.GetRouteValue(placeholder)!;

    /// <inheritdoc cref="Text"/>
    public int Number(string placeholder) =>
        int.TryParse(Text(placeholder), NumberStyles.None, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"{Text(placeholder)} is no number");

    /// <summary>The player whose open id a placeholder of the path stands for.</summary>
    /// <exception cref="Refusal">There is none.</exception>
    public Player PlayerAt(string placeholder) => Players.FindByOpenId(Text(placeholder)) ?? throw new Refusal("そのプレイヤーはいません。", "There is no such player.");

    /// <summary>The caller's document of this kind; a new one where there is none yet. Its changes are saved by the commit.</summary>
    public T Load<T>() where T : class, IDocument, new() => world.Documents.Load<T>(Player.Id);

    /// <inheritdoc cref="Ledger.Grant(Player, IEnumerable{Reward})"/>
    public void Grant(params IEnumerable<Reward> rewards) => world.Ledger.Grant(Player, rewards);

    /// <summary>The record of a reward with further keys; those without a value are left out.</summary>
    public Dictionary<string, object?> Describe(Reward reward, params IEnumerable<(string Key, object? Value)> more)
    {
        var record = world.Ledger.Describe(Player, reward);
        foreach (var (key, value) in more.Where(entry => entry.Value is not null))
            record[key] = value;
        return record;
    }

    /// <inheritdoc cref="Ledger.Pay"/>
    public void Pay(Price price) => world.Ledger.Pay(Player, price);

    /// <summary>Tells what the caller has done.</summary>
    public void Did(DeedKind kind, int count = 1) => world.Deeds.Tell(Player, new Deed(kind, count));
}
