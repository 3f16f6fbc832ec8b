/*
 * Builds one table as text, then times two ways through it in turn: bare tokens whose values are
 * dropped, and full records filled through the Deserialize methods of Table and Row. The least of
 * 40 timings is kept for each, so the slow first calls and chance delays don't decide the ratio.
 */
using System.Diagnostics;
using System.Text;
using Brannock.Serialization;

/// <summary>A table of 10,000 records of ten keys takes at most one and a half times as long as going through its bare tokens.</summary>
internal static class JsonBenchmark
{
    private const double Allowed = 1.5;

    public static bool Run()
    {
        var text = MakeTable(10_000);
        var tokens = double.MaxValue;
        var records = double.MaxValue;
        for (var i = 0; i < 40; i++)
        {
            tokens = Math.Min(tokens, Measure(() => ReadTokens(text)));
            records = Math.Min(records, Measure(() => ReadRecords(text)));
        }

        // With bare tokens at 10 ms, records may take up to 15 ms.
        var isMet = records <= Allowed * tokens;
        Console.WriteLine($"json table: {records:0.0} ms, bare tokens {tokens:0.0} ms, {records / tokens:0.00} of {Allowed}: {(isMet ? "met" : "MISSED")}");
        return isMet;
    }

    private static double Measure(Action action)
    {
        var start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static void ReadTokens(string text)
    {
        var reader = JsonTokens.Read(text);
        // The body is empty because advancing the reader is all the work to be timed.
        while (reader.Read())
        {
        }
    }

    private static void ReadRecords(string text)
    {
        var table = JsonDataReader.Deserialize<Table>(text);
        // Checks the count and the last id, so a reader that skips or stops early fails instead of
        // looking fast. A null table or null rows also end up here.
        if (table?.Rows?.Length != 10_000 || table.Rows[^1].Id != 10_000)
            throw new InvalidOperationException("The table was not read.");
    }

    private static string MakeTable(int count)
    {
        var text = new StringBuilder("{\"rows\":[");
        for (var id = 1; id <= count; id++)
        {
            // The values follow from the id, so each run reads the same text: id 7 gives type 1,
            // rarity 2, attack 7, is_rare false and rate 7.5. The comma goes before every row but
            // the first.
            text.Append(id == 1 ? "" : ",").Append($$"""
                {"id":{{id}},"name":"Card {{id}}","description":"火の力を宿す{{id}}番目の騎士","type":{{id % 3}},"rarity":{{id % 5}},"attack":{{id % 900}},"defence":{{id % 700}},"is_rare":{{(id % 2 == 0 ? "true" : "false")}},"rate":{{id}}.5,"skill_id":null}
                """);
        }

        return text.Append("]}").ToString();
    }

    private sealed class Table : IJsonSerialize
    {
        private Row[]? rows;

        public Row[]? Rows => rows;

        public void Serialize(IJsonWriter writer) => writer.Write("rows", rows);

        public bool Deserialize(IJsonReader reader) => reader.ReadObjectArray("rows", out rows);
    }

    private sealed class Row : IJsonSerialize
    {
        private int id;
        private string? name;
        private string? description;
        private int type;
        private int rarity;
        private int attack;
        private int defence;
        private bool isRare;
        private double rate;
        private int? skillId;

        public int Id => id;

        public void Serialize(IJsonWriter writer)
        {
        }

        /// <summary>
        /// The chain stops at the first read that answers true. Its order is that of the keys in
        /// MakeTable, so "id" takes one attempt and "skill_id" all ten.
        /// </summary>
        public bool Deserialize(IJsonReader reader)
            => reader.Read("id", out id) || reader.Read("name", out name) || reader.Read("description", out description)
                || reader.Read("type", out type) || reader.Read("rarity", out rarity) || reader.Read("attack", out attack)
                || reader.Read("defence", out defence) || reader.Read("is_rare", out isRare) || reader.Read("rate", out rate)
                || reader.Read("skill_id", out skillId);
    }
}
