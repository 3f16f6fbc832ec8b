/*
 * Turns the skill, card, shield and dialogue rows of the master tables into the Catalogue that
 * battles are played with. Read fetches the rows of each table once and builds the skills first,
 * because cards and shields hold references to them. The small extension methods at the end take
 * single values out of a JSON row, and most of them throw when a key is missing. The same raw rows
 * are then hashed into the catalogue's edition, which BattleStore saves with a battle and compares
 * when it loads one.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Server.Battle.Rules;
using Server.Battle.Scripts;
using Server.Cards;

namespace Server.Battle;

/// <summary>Makes what the rules play with from the master tables.</summary>
internal static class CatalogueReader
{
    private const int SkillSlots = 4;

    /// <summary>What can be reworded or repriced without changing a battle.</summary>
    private static readonly string[] looksOnly = ["name", "description", "speech", "words", "recycl", "craft", "illustrator", "rarity", "expansion", "image"];

    public static Catalogue Read(MasterTables tables)
    {
        var (skillRows, cardRows, shieldRows, dialogueRows) = (Rows("skill"), Rows("card"), Rows("shield"), Rows("dialogue"));
        var skills = skillRows.Select(ReadSkill).ToDictionary(skill => skill.Id);
        // A row without is_greeting counts as no greeting. Greetings go into the list below as
        // well as into the dictionary of all dialogues.
        var dialogues = dialogueRows.ConvertAll(row => (Dialogue: ReadDialogue(row), IsGreeting: row.TryGetProperty("is_greeting", out var flag) && flag.GetBoolean()));
        return new Catalogue(
            Index(cardRows, "card_id", row => ReadCard(row, skills)),
            Index(shieldRows, "shield_id", row => ReadShield(row, skills)),
            dialogues.ToDictionary(row => row.Dialogue.Id, row => row.Dialogue),
            [.. dialogues.Where(row => row.IsGreeting).Select(row => row.Dialogue)],
            Fingerprint([.. skillRows, .. cardRows, .. shieldRows, .. dialogueRows]));

        List<JsonElement> Rows(string table) => tables.Read<JsonElement>(table);
    }

    /// <summary>The first printing of a number is the plain one.</summary>
    private static Dictionary<int, T> Index<T>(List<JsonElement> rows, string idKey, Func<JsonElement, T> read)
    {
        var index = new Dictionary<int, T>();
        foreach (var row in rows)
        {
            // Cards and shields can be looked up by id or by number in the same dictionary. If ids
            // 501 and 502 share number 7, then 7 leads to 501, as TryAdd keeps the earlier entry.
            var printing = index[row.Number(idKey)] = read(row);
            index.TryAdd(row.Number("number"), printing);
        }

        return index;
    }

    private static Skill ReadSkill(JsonElement row)
    {
        var type = row.Member<SkillType>("skill_type");
        return new Skill(row.Number("skill_id"), row.Name("skill_name"), type, row.Number("skill_cost"), SkillScript.Parse(row.Text("skill_script"), type));
    }

    private static Card ReadCard(JsonElement row, Dictionary<int, Skill> skills)
    {
        // Called only for cards that are not spells, so a spell row may lack these five keys. An
        // id that is not among the skills throws.
        Skill Basic(string name) => skills[row.Number($"{name}_skill_id")];
        var type = row.Text("card_type");
        // Only exactly five numbers count as a gain. "5,,1,0,0" leaves four once the empty entry
        // is dropped, so RankUpGain stays default.
        var gain = Array.ConvertAll(row.Text("rankup_parameters").Split(',', StringSplitOptions.RemoveEmptyEntries), int.Parse);
        return new Card
        {
            Id = row.Number("card_id"),
            BaseId = row.Number("base_id"),
            Name = row.Name("card_name"),
            Element = row.Member<Element>("element_1"),
            Level = row.Number("level"),
            Skills = [.. Enumerable.Range(1, SkillSlots).Select(slot => row.FindNumber($"skill_id_{slot}")).OfType<int>().Select(id => skills[id])],
            Basics = type == "Spell" ? null : new BasicSkills(Basic("attack"), Basic("rest"), Basic("move"), Basic("shield_break"), Basic("leader_break")),
            IsLegendary = type == "Legendary",
            Tribe = row.Number("tribe_1"),
            Values = new Values(row.Number("hp"), row.Number("at"), row.Number("df"), row.Number("agi"), row.Number("rng")),
            RevivalSp = row.Number("revival_sp"),
            RankUpLevel = row.FindNumber("rankup_element_level"),
            RankUpGain = gain is [var hp, var at, var df, var agi, var range] ? new Values(hp, at, df, agi, range) : default,
        };
    }

    private static Shield ReadShield(JsonElement row, Dictionary<int, Skill> skills) =>
        new(row.Number("shield_id"), row.Name("shield_name"), row.Number("life"), row.FindNumber("break_skill_id") is { } id ? skills[id] : null);

    private static Dialogue ReadDialogue(JsonElement row) => new(row.Number("dialogue_id"), row.Number("first_base_id"), row.Number("second_base_id"));

    private static string Fingerprint(IEnumerable<JsonElement> rows)
    {
        // A column is left out if its name contains one of the words, so "name" also drops
        // card_name and skill_name_en. Row and column order go into the hash, so reordering a
        // table gives a new edition.
        var facts = rows.SelectMany(row => row.EnumerateObject()).Where(fact => !Array.Exists(looksOnly, fact.Name.Contains));
        var text = $"{RuleNumbers.Standard} {string.Concat(facts)}";
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
    }

    private static int Number(this JsonElement row, string key) => row.GetProperty(key).GetInt32();

    /// <summary>
    /// Null when the key is missing or its value is not a number, such as a JSON null.
    /// </summary>
    private static int? FindNumber(this JsonElement row, string key) =>
        row.TryGetProperty(key, out var value) && value.ValueKind == JsonValueKind.Number ? value.GetInt32() : null;

    private static string Text(this JsonElement row, string key) => row.GetProperty(key).GetString()!;

    /// <summary>
    /// Enum.Parse also accepts a number as text, such as "99", even where no member has it, so
    /// IsDefined must check the result.
    /// </summary>
    private static T Member<T>(this JsonElement row, string key)
        where T : struct, Enum =>
        Enum.Parse<T>(row.Text(key)) is var member && Enum.IsDefined(member) ? member : throw new FormatException($"\"{row.Text(key)}\" is no {key}");

    private static Phrase Name(this JsonElement row, string key) => new(row.Text(key), row.Text(key + "_en"));
}
