using System.Text.Json;
using System.Text.Json.Serialization;
using Server.Resources;

namespace Server.Cards;

/// <summary>The master tables that the game has too, as far as the server needs them. Each is read when it is first asked for.</summary>
internal sealed class MasterTables
{
    private static readonly JsonSerializerOptions Form = new()
    {
        Converters = { new JsonStringEnumConverter() },
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
    };

    private readonly Lazy<IReadOnlyDictionary<int, CardRow>> cards;
    private readonly Lazy<IReadOnlyDictionary<int, ShieldRow>> shields;

    public MasterTables(ContentFolder content, Action<string> log)
    {
        cards = new(() => Read<CardRow>(content.TableFile("card"), log).ToDictionary(card => card.Id));
        shields = new(() => Read<ShieldRow>(content.TableFile("shield"), log).ToDictionary(shield => shield.Id));
    }

    public IReadOnlyDictionary<int, CardRow> Cards => cards.Value;

    public IReadOnlyDictionary<int, ShieldRow> Shields => shields.Value;

    public IEnumerable<IPrinting> Printings => Cards.Values.Concat<IPrinting>(Shields.Values);

    private static List<T> Read<T>(string file, Action<string> log)
    {
        if (!File.Exists(file))
        {
            log($"There is no {file}; the server goes on with an empty table");
            return [];
        }

        using var stream = File.OpenRead(file);
        return JsonSerializer.Deserialize<Table<T>>(stream, Form)!.Rows;
    }

    private sealed record Table<T>([property: JsonPropertyName("data")] List<T> Rows);
}
