/*
 * Turns JSON tables of the content folder into dictionaries by id or key. A Lazy stands before
 * each, so the first access runs Read and later ones share its result; the battle catalogue is
 * built from this object in the same way. Read itself keeps nothing and opens the file on every
 * call.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Server.Battle;
using Server.Battle.Rules;
using Server.Resources;

namespace Server.Cards;

/// <summary>The master tables that the game has too, as far as the server needs them. Each is read when it is first asked for.</summary>
internal sealed class MasterTables
{
    /// <summary>
    /// Lets the tables write enums by name and put numbers in quotes: 3 and "3" give the same int.
    /// </summary>
    private static readonly JsonSerializerOptions form = new()
    {
        Converters = { new JsonStringEnumConverter() },
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
    };

    private readonly ContentFolder content;
    private readonly Action<string> log;
    private readonly Lazy<IReadOnlyDictionary<int, CardRow>> cards;
    private readonly Lazy<IReadOnlyDictionary<int, ShieldRow>> shields;
    private readonly Lazy<IReadOnlyDictionary<string, DeckRow>> decks;
    private readonly Lazy<Catalogue> catalogue;

    public MasterTables(ContentFolder content, Action<string> log)
    {
        this.content = content;
        this.log = log;
        // A duplicate id makes ToDictionary throw, and the Lazy keeps that exception for later
        // accesses too.
        cards = new(() => Read<CardRow>("card").ToDictionary(card => card.Id));
        shields = new(() => Read<ShieldRow>("shield").ToDictionary(shield => shield.Id));
        decks = new(() => Read<DeckRow>("deck").ToDictionary(deck => deck.Key));
        catalogue = new(() => CatalogueReader.Read(this));
    }

    public IReadOnlyDictionary<int, CardRow> Cards => cards.Value;

    public IReadOnlyDictionary<int, ShieldRow> Shields => shields.Value;

    public IEnumerable<IPrinting> Printings => Cards.Values.Concat<IPrinting>(Shields.Values);

    /// <summary>One printing of each.</summary>
    public IEnumerable<CardRow> BeginnerCards => Cards.Values.Where(card => card.IsBeginner).DistinctBy(card => card.BaseId);

    public IEnumerable<ShieldRow> BeginnerShields => Shields.Values.Where(shield => shield.IsBeginner).DistinctBy(shield => shield.BaseId);

    /// <summary>The ready-made decks, by key.</summary>
    public IReadOnlyDictionary<string, DeckRow> Decks => decks.Value;

    /// <summary>What the rules of battle play with.</summary>
    public Catalogue Catalogue => catalogue.Value;

    /// <summary>
    /// A missing file gives a logged, empty list, while malformed JSON throws.
    /// </summary>
    public List<T> Read<T>(string table)
    {
        var file = content.TableFile(table);
        if (!File.Exists(file))
        {
            log($"There is no {file}; the server goes on with an empty table");
            return [];
        }

        using var stream = File.OpenRead(file);
        return JsonSerializer.Deserialize<Table<T>>(stream, form)!.Rows;
    }

    /// <summary>
    /// The outer object of a table file, with its rows under "data".
    /// </summary>
    private sealed record Table<T>([property: JsonPropertyName("data")] List<T> Rows);
}
