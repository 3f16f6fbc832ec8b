/*
 * Checks the CSV tables and gathers messages instead of stopping at the first mistake. The
 * constructor reads each file and notes what is wrong with its form, such as open quotes or a
 * wrong number of columns. CheckAll then looks at the contents, and can follow references between
 * tables because all of them are loaded by then. Both add to the same list of mistakes, which
 * FindMistakes returns. Each finder gives null when all is well, and Check drops the nulls and
 * adds the place.
 */
using System.Globalization;
using Content.Pictures;
using Content.Screens;
using CsvHelper;
using CsvHelper.Configuration;
using Server.Battle.Scripts;

namespace Content.Master;

/// <summary>Looks through all tables before anything is made of them, so that everything that is wrong in them is told at once.</summary>
internal sealed class TableCheck
{
    private readonly string folder;
    private readonly List<string> mistakes = [];

    /// <summary>By table and by what stands in the first column, which tells its rows apart.</summary>
    private readonly Dictionary<string, Dictionary<string, Row>> tables;

    private TableCheck(string folder)
    {
        // Must be set before the tables are read, because Read uses it to shorten paths. Files are
        // taken in ordinal order, so messages come in the same order on each machine.
        this.folder = folder;
        tables = Directory.GetFiles(Path.Combine(folder, "tables"), "*.csv").Order(StringComparer.Ordinal).ToDictionary(file => Path.GetFileNameWithoutExtension(file), Read);
    }

    /// <param name="folder">Holds the tables and the figures.</param>
    /// <returns>What is wrong, with file and line.</returns>
    public static IReadOnlyList<string> FindMistakes(string folder)
    {
        // An empty list means that nothing was found. Mistakes of form come first, as the
        // constructor has already noted them.
        var check = new TableCheck(folder);
        check.CheckAll();
        return check.mistakes;
    }

    private void CheckAll()
    {
        // A spell needs a drawn figure but no voice. The voice is looked up only once the drawing
        // is found, so a wrong figure is told once and not twice.
        Check("cards", card =>
        [
            .. Numbers(card, "number", "level", "hp", "at", "df", "agi", "rng", "revival_sp"),
            Member<Element>(card, "element"),
            card["type"] is "Unit" or "Legendary" or "Spell" ? null : $"there is no type {card["type"]}",
            Member<Rarity>(card, "rarity"),
            Drawn(card["figure"]) ?? (card["type"] == "Spell" ? null : Known("voice", card["figure"])),
            Known("kind", card["tribe_1"]),
            Known("home", card["tribe_2"]),
            card["rankup_element_level"] is "" or [>= '1' and <= '9'] ? null : "rankup_element_level is neither empty nor a level",
            card["rankup_parameters"].Split(',') is [""] or { Length: 5 } ? null : "rankup_parameters are not five numbers",
            .. Words(card["skills"]).Select(skill => Known("skill", skill)),
        ]);
        // The figure has two parts, both of which must be drawn. The skill's type is read only
        // after Known has found the skill; otherwise the lookup would throw.
        Check("shields", shield =>
        [
            .. Numbers(shield, "number", "life"),
            Member<Rarity>(shield, "rarity"),
            shield["figure"].Split('+') is [var form, var sign] ? Drawn(form) ?? Drawn(sign) : "figure is not a form, a plus and a sign",
            Known("skill", shield["break_skill_id"]) ?? (tables["skills"][shield["break_skill_id"]]["type"] == "Break" ? null : $"skill {shield["break_skill_id"]} is not of the type Break"),
        ]);
        // The order matters: FindMistake parses the type and would throw on an unknown one, so it
        // runs only when Member finds nothing wrong.
        Check("skills", skill => [.. Numbers(skill, "id", "cost"), Member<SkillType>(skill, "type") ?? FindMistake(skill)]);
        Check("decks", deck =>
        [
            Member<Element>(deck, "element"),
            .. Words(deck["cards"]).Select(card => Held("card", card, deck)),
            .. Words(deck["shields"]).Select(shield => Held("shield", shield, deck)),
        ]);
        Check("dialogues", dialogue => [.. Numbers(dialogue, "id"), Known("card", dialogue["first"]), Known("card", dialogue["second"])]);
        Check("voices", voice =>
        [
            Drawn(voice["figure"]),
            .. Numbers(voice, "pitch", "size", "pace", "swing", "dullness", "rough", "flutter", "air"),
            voice["speech"].Length == 0 ? "speech is empty" : null,
        ]);
        foreach (var list in (string[])["kinds", "homes", "expansions"])
            Check(list, row => Numbers(row, "id"));
        CheckWords();
    }

    /// <summary>No two cards or shields may be described alike, and a skill's name must tell what it does.</summary>
    private void CheckWords()
    {
        // One dictionary serves all three tables, so a card's line may not return as a shield's
        // line or a skill's name either. It keeps the row where a text first stood, for the
        // message. Empty texts are passed over, as Read tells of them.
        var first = new Dictionary<string, Row>();
        foreach (var (table, column) in new[] { ("cards", "line_"), ("shields", "line_"), ("skills", "") })
        {
            Check(table, row => TextList.Languages.Select(language => row[column + language])
                .Select(text => text.Length == 0 || first.TryAdd(text, row) ? null : $"\"{text}\" stands at {first[text].Place} already"));
        }
    }

    /// <summary>
    /// Rows that are not whole are skipped, since their cells may stand under the wrong columns and
    /// would only bring follow-up mistakes. Distinct tells the same mistake once per row, for
    /// instance when a deck names an unknown card twice.
    /// </summary>
    private void Check(string table, Func<Row, IEnumerable<string?>> findMistakes)
    {
        foreach (var row in tables[table].Values.Where(row => row.IsWhole))
            mistakes.AddRange(findMistakes(row).OfType<string>().Distinct().Select(row.Tell));
    }

    private static string[] Words(string list) => list.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>
    /// Parsed with the invariant culture, so the decimal mark is a point whatever the machine's
    /// language.
    /// </summary>
    private static IEnumerable<string?> Numbers(Row row, params string[] columns) =>
        columns.Where(column => !float.TryParse(row[column], CultureInfo.InvariantCulture, out _)).Select(column => $"{column} is not a number");

    /// <summary>
    /// Compares with the names, case included, so the number of a member is refused although
    /// Enum.Parse would take it.
    /// </summary>
    private static string? Member<T>(Row row, string column)
        where T : struct, Enum =>
        Enum.GetNames<T>().Contains(row[column]) ? null : $"there is no {column} {row[column]}";

    /// <summary>
    /// An "s" makes the table's name: "kind" looks in "kinds". Keys are compared as text, so "07"
    /// does not find "7".
    /// </summary>
    private string? Known(string thing, string key) => tables[thing + "s"].ContainsKey(key) ? null : $"there is no {thing} {key}";

    private string? Drawn(string figure) => File.Exists(Path.Combine(folder, "figures", figure + ".txt")) ? null : $"there is no figures/{figure}.txt";

    /// <summary>A starter deck is made of what new players get.</summary>
    private string? Held(string thing, string number, Row deck) =>
        Known(thing, number) ?? (deck["starter"].Length > 0 && tables[thing + "s"][number]["beginner"].Length == 0 ? $"new players do not get {thing} {number}" : null);

    /// <summary>What the server could not play.</summary>
    private string? FindMistake(Row skill)
    {
        // An Action is the only type that may have a cost; for the others the cell must be exactly
        // "0".
        var type = Enum.Parse<SkillType>(skill["type"]);
        if (type != SkillType.Action && skill["cost"] != "0")
            return "only an Action can cost SP";
        try
        {
            // Clauses with a Tribe of 0 name no tribe and are not looked up.
            return SkillScript.Parse(skill["script"], type).Where(clause => clause.Tribe > 0).Select(clause => Known("kind", $"{clause.Tribe}")).FirstOrDefault();
        }
        catch (FormatException error)
        {
            // The parser's own message becomes the mistake, so one bad script does not end the
            // whole check.
            return error.Message;
        }
    }

    private Dictionary<string, Row> Read(string file)
    {
        // The parser's callback clears this while a record is being read. The loop sets it back
        // before the next read, so it always speaks of the current record.
        var isClosed = true;
        using var reader = new CsvParser(File.OpenText(file), new CsvConfiguration(CultureInfo.InvariantCulture) { BadDataFound = _ => isClosed = false });
        reader.Read();
        var columns = reader.Record!;
        var rows = new Dictionary<string, Row>();
        for (var line = 2; reader.Read(); line = reader.RawRow + 1, isClosed = true)
        {
            // Zip stops at the shorter side, so a short row simply lacks its last cells.
            var row = new Row($"{Path.GetRelativePath(folder, file)}({line})", isClosed && reader.Count == columns.Length, columns.Zip(reader.Record!).ToDictionary());
            // The first row with a key stays and a later one is only reported. The chain tells at
            // most one mistake of form per row, the likeliest cause first: an open quote also
            // upsets the number of columns.
            if (!rows.TryAdd(reader[0], row))
                mistakes.Add(row.Tell($"{reader[0]} is there twice"));
            else if (!isClosed)
                mistakes.Add(row.Tell("a quotation mark is not closed"));
            else if (!row.IsWhole)
                mistakes.Add(row.Tell($"there are {reader.Count} columns, not {columns.Length}; a text with a comma stands in quotes"));
            else if (columns.Any(column => TextList.Languages.Contains(column.Split('_')[^1]) && row[column].Length == 0))
                mistakes.Add(row.Tell("a text is not in all languages"));
        }

        return rows;
    }

    private sealed record Row(string Place, bool IsWhole, IReadOnlyDictionary<string, string> Cells)
    {
        /// <summary>
        /// A missing column reads as empty text, so the checks can ask for any column without
        /// failing.
        /// </summary>
        public string this[string column] => Cells.GetValueOrDefault(column, "");

        /// <summary>
        /// Gives, for example, "tables/cards.csv(7): error: level is not a number".
        /// </summary>
        public string Tell(string mistake) => $"{Place}: error: {mistake}";
    }
}
