using Server.Cards;
using Server.State;

namespace Server.Shop;

/// <summary>A card pack on sale.</summary>
/// <param name="Picture">The name of its pictures.</param>
internal sealed record PackOffer(int Id, string Picture, Phrase Name, params PackForm[] Forms)
{
    /// <summary>Whose cards it holds; those of all expansions where none is named.</summary>
    public int? Expansion { get; init; }

    /// <summary>The rates of a pack's sixth card, where they are better than those of the others.</summary>
    public IReadOnlyDictionary<Rarity, double>? LastRates { get; init; }

    /// <summary>The cards of which a pack's sixth is one.</summary>
    public int[]? LastCards { get; init; }

    /// <summary>How often a player may buy it while it runs; 0 for any number of times.</summary>
    public int Limit { get; init; }

    /// <summary>It ends with the month, and begins anew with the next.</summary>
    public bool IsMonthly { get; init; }

    /// <summary>It ends so many hours after the player has registered.</summary>
    public int? WelcomeHours { get; init; }

    public Phrase? Story { get; init; }

    /// <summary>The card that is shown beside the story.</summary>
    public int StoryCard { get; init; }

    /// <summary>The form by which it is had for tickets.</summary>
    public PackForm? TicketForm { get; init; }

    public bool IsFree => Forms is [{ Price: 0 }];

    public DateTime? EndFor(Player player, DateTime now) =>
        WelcomeHours is { } hours ? player.RegisteredAt.AddHours(hours) : IsMonthly ? Offers.MonthOf(now).AddMonths(1) : null;

    public bool HasEndedFor(Player player, DateTime now) => EndFor(player, now) <= now;
}
