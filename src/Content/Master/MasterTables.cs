/*
 * Builds the master tables from the source lists and hands them over as UTF-8 JSON bytes. All
 * pairs each table name with its encoded rows, and Decks is kept apart as a static property. A
 * card or shield is first spread over its printings, so one source line gives one row for each
 * printing, alike in its values but with an id of its own. The row methods make fresh JsonObjects,
 * and Encode wraps them. Instance state is only the tribe names, which SkillRow needs to put a
 * skill's script into words.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Content.Sounds.Voices;
using Server.Battle.Scripts;

namespace Content.Master;

/// <summary>
/// The tables that game and server read, as {"data": [rows]}. Each text has its English beside it, under the same key with "_en".
/// </summary>
internal sealed class MasterTables
{
    /// <summary>
    /// These five are written as skill ids into the row of each card that is not a spell. They do
    /// not come from the card's source line, and nothing here looks them up among the skills.
    /// </summary>
    private const int Attack = 1;
    private const int Rest = 2;
    private const int Move = 3;
    private const int ShieldBreak = 4;
    private const int LeaderBreak = 5;

    /// <summary>
    /// Keyed by number because a script's clause names its tribe by number. An id that is not an
    /// integer, or stands twice, throws as soon as a MasterTables is made.
    /// </summary>
    private readonly Dictionary<int, SkillText> tribes = SourceTable.Rows("kinds").ToDictionary(row => int.Parse(row["id"]), row => new SkillText(row["ja"], row["en"]));

    /// <summary>The ready-made decks, which only the server reads.</summary>
    public static byte[] Decks => Encode(SourceTable.Rows("decks").Select(DeckRow));

    /// <summary>
    /// Each read of this property builds and encodes all the tables again, so take it once and keep
    /// the result. Spells are left out of card_voice and chara_image.
    /// </summary>
    public IReadOnlyDictionary<string, byte[]> All => new Dictionary<string, byte[]>
    {
        ["card"] = Encode(SourceTable.Cards.SelectMany(card => card.Printings.Select(printing => CardRow(card, printing)))),
        ["shield"] = Encode(SourceTable.Shields.SelectMany(shield => shield.Printings.Select(printing => ShieldRow(shield, printing)))),
        ["skill"] = Encode(SourceTable.Rows("skills").Select(SkillRow)),
        ["card_expansion"] = Encode(NamedRows("expansions", "name_jp")),
        ["card_tribe_1"] = Encode(NamedRows("kinds", "name")),
        ["card_tribe_2"] = Encode(NamedRows("homes", "name")),
        ["card_voice"] = Encode(SourceTable.Cards.Where(card => !card.IsSpell).SelectMany(card => card.Printings.Select(printing => VoiceRow(card, printing)))),
        ["chara_image"] = Encode(SourceTable.Cards.Where(card => !card.IsSpell).SelectMany(card => card.Printings.Select(printing => PortraitRow(card, printing)))),
        ["dialogue"] = Encode(SourceTable.Rows("dialogues").Select(DialogueRow)),
    };

    private static byte[] Encode(IEnumerable<JsonObject> rows) =>
        JsonSerializer.SerializeToUtf8Bytes(new JsonObject { ["data"] = new JsonArray([.. rows]) }, new JsonSerializerOptions
        {
            Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        });

    /// <summary>
    /// Called once for each printing of a card. Only card_id and what AddPrinting writes differ
    /// between the rows of one card; base_id is what ties them together.
    /// </summary>
    private JsonObject CardRow(CardSource card, Printing printing)
    {
        // Empty entries are dropped, so a card without skills gives an empty array instead of
        // failing in int.Parse.
        var skills = Array.ConvertAll(card.Skills.Split(' ', StringSplitOptions.RemoveEmptyEntries), int.Parse);
        var row = new JsonObject
        {
            ["card_id"] = printing.Id,
            ["base_id"] = card.BaseId,
            ["number"] = card.Number,
            ["card_name"] = card.Ja,
            ["card_name_en"] = card.En,
            ["card_speech"] = "",
            ["card_description"] = card.LineJa,
            ["card_description_en"] = card.LineEn,
            ["expansion_id"] = card.Expansion,
            ["rarity"] = card.Rarity.ToString(),
            ["card_type"] = card.Type,
            ["element_1"] = card.Element.ToString(),
            ["tribe_1"] = card.Tribe1,
            ["tribe_2"] = card.Tribe2,
            ["level"] = card.Level,
            ["hp"] = card.Hp,
            ["at"] = card.At,
            ["df"] = card.Df,
            ["agi"] = card.Agi,
            ["rng"] = card.Rng,
            ["revival_sp"] = card.RevivalSp,
            ["rankup_element_level"] = card.RankupElementLevel,
            ["rankup_parameters"] = card.RankupParameters,
        };
        // The rarity goes in twice: as its name in the row above, and here as the enum's number,
        // from which the worth is reckoned.
        AddPrinting(row, printing, (int)card.Rarity, "card");
        // A spell's row lacks these keys altogether; they are not written as null.
        if (!card.IsSpell)
        {
            row["cv"] = "Ninefold";
            row["attack_skill_id"] = Attack;
            row["rest_skill_id"] = Rest;
            row["move_skill_id"] = Move;
            row["shield_break_skill_id"] = ShieldBreak;
            row["leader_break_skill_id"] = LeaderBreak;
        }

        // Keys count from 1 in the order of the source: "12 7" gives skill_id_1 = 12 and
        // skill_id_2 = 7. Unused places get no key.
        for (var i = 0; i < skills.Length; i++)
            row[$"skill_id_{i + 1}"] = skills[i];
        return row;
    }

    private JsonObject ShieldRow(ShieldSource shield, Printing printing)
    {
        // Shields go to the expansions in turn by the remainder of their number, without the
        // exceptions that cards have: number 4 gives 1 + 1 = 2, number 6 gives 1 + 0 = 1.
        var row = new JsonObject
        {
            ["shield_id"] = printing.Id,
            ["base_id"] = shield.BaseId,
            ["number"] = shield.Number,
            ["shield_name"] = shield.Ja,
            ["shield_name_en"] = shield.En,
            ["shield_speech"] = "",
            ["shield_description"] = shield.LineJa,
            ["shield_description_en"] = shield.LineEn,
            ["expansion_id"] = 1 + shield.Number % 3,
            ["rarity"] = shield.Rarity.ToString(),
            ["life"] = shield.Life,
            ["break_skill_id"] = shield.BreakSkillId,
        };
        AddPrinting(row, printing, (int)shield.Rarity, "shield");
        return row;
    }

    /// <summary>What a printing is worth. Beginners' printings cannot be turned into anything.</summary>
    private static void AddPrinting(JsonObject row, Printing printing, int rarity, string kind)
    {
        // Worth grows with the square of the rarity. With a rarity value of 3, a plain printing
        // gives 9 crystals or 45 points and costs 900 points to craft; its hologram has three
        // times as much: 27, 135 and 2700. For a beginners' printing the three keys are present
        // but null.
        var factor = printing.IsHologram ? 3 : 1;
        row["display_effect_id"] = printing.IsHologram ? 1 : 0;
        row["is_beginner"] = printing.IsBeginner;
        row["recyclable"] = !printing.IsBeginner;
        row["craftable"] = !printing.IsBeginner;
        row["recycle_crystal"] = printing.IsBeginner ? null : factor * rarity * rarity;
        row["recycle_point"] = printing.IsBeginner ? null : factor * rarity * rarity * 5;
        row["craft_point"] = printing.IsBeginner ? null : factor * rarity * rarity * 100;
        // Integer division cuts off the last digit, which tells the printings apart, and so leads
        // back to the first printing, whose picture is shared: 100019011 becomes 100019010. The
        // first printing itself gets null. This holds only while Printing.Of keeps its suffixes to
        // one digit.
        row[$"override_{kind}_image_id"] = printing.IsHologram || printing.IsBeginner ? printing.Id / 10 * 10 : null;
        row["illustrator"] = "Ninefold";
    }

    private JsonObject SkillRow(IReadOnlyDictionary<string, string> skill)
    {
        // The description is never read from the source but worded from the parsed script. An
        // unknown type throws here.
        var type = Enum.Parse<SkillType>(skill["type"]);
        var text = SkillText.Of(type, SkillScript.Parse(skill["script"], type), tribes);
        return new JsonObject
        {
            ["skill_id"] = int.Parse(skill["id"]),
            ["skill_name"] = skill["ja"],
            ["skill_name_en"] = skill["en"],
            ["skill_description"] = text.Ja,
            ["skill_description_en"] = text.En,
            ["skill_type"] = skill["type"],
            ["skill_cost"] = int.Parse(skill["cost"]),
            ["skill_script"] = skill["script"],
        };
    }

    /// <summary>A starter deck is made of the printings that new players get.</summary>
    private static JsonObject DeckRow(IReadOnlyDictionary<string, string> deck)
    {
        // For a starter deck First finds the beginners' printing and throws if the card has none.
        // For other decks it finds the plain printing, because Printing.Of puts that before the
        // hologram.
        var isStarter = deck["starter"].Length > 0;
        // Numbers must be parted by exactly one space, as an empty entry would fail in int.Parse.
        // A number that is repeated gives its id as many times.
        JsonArray Ids(string column, Func<int, IReadOnlyList<Printing>> printingsOf) =>
            [.. deck[column].Split(' ').Select(number => (JsonNode)printingsOf(int.Parse(number)).First(printing => printing.IsBeginner == isStarter).Id)];
        return new JsonObject
        {
            ["key"] = deck["key"],
            ["element"] = deck["element"],
            ["is_starter"] = isStarter,
            ["cards"] = Ids("cards", number => SourceTable.Cards.Single(card => card.Number == number).Printings),
            ["shields"] = Ids("shields", number => SourceTable.Shields.Single(shield => shield.Number == number).Printings),
        };
    }

    /// <summary>
    /// The Japanese name's key is a parameter because it differs: name_jp for expansions, name for
    /// tribes.
    /// </summary>
    private IEnumerable<JsonObject> NamedRows(string list, string nameKey) =>
        SourceTable.Rows(list).Select(row => new JsonObject { ["id"] = int.Parse(row["id"]), [nameKey] = row["ja"], ["name_en"] = row["en"] });

    private static JsonObject VoiceRow(CardSource card, Printing printing)
    {
        // A voice has no numbering of its own: it takes the printing's id, so each printing has
        // one voice row. The occasions that CardVoices gives become the keys.
        var row = new JsonObject { ["voice_id"] = printing.Id, ["card_id"] = printing.Id };
        foreach (var (occasion, name) in CardVoices.Of(card))
            row[occasion] = name;
        return row;
    }

    private static JsonObject PortraitRow(CardSource card, Printing printing) => new()
    {
        ["image_name"] = card.BaseId.ToString(System.Globalization.CultureInfo.InvariantCulture),
        ["plate_id"] = card.BaseId,
        ["card_id"] = printing.Id,
    };

    /// <summary>A greeting is spoken wherever its two cards meet, any other dialogue only in a battle whose set-up names it.</summary>
    private static JsonObject DialogueRow(IReadOnlyDictionary<string, string> dialogue)
    {
        // is_greeting is written only when true, so for other dialogues the key is missing, not
        // false.
        var row = new JsonObject { ["dialogue_id"] = int.Parse(dialogue["id"]) };
        if (dialogue["greeting"].Length > 0)
            row["is_greeting"] = true;
        foreach (var speaker in (string[])["first", "second"])
        {
            // Speakers are stored by base id, so a dialogue fits all printings of a card. Single
            // throws when no card, or more than one, has the number.
            row[$"{speaker}_base_id"] = SourceTable.Cards.Single(card => card.Number == int.Parse(dialogue[speaker])).BaseId;
            row[$"{speaker}_words"] = dialogue[$"{speaker}_ja"];
            row[$"{speaker}_words_en"] = dialogue[$"{speaker}_en"];
        }

        return row;
    }
}
