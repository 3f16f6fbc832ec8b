/*
 * Holds plain data in three levels: the table has sheets, a sheet has a name and rows, and a row
 * describes one monster.
 */
using Engine;

/// <summary>A table of monsters, as data from a spreadsheet.</summary>
[Fill]
public sealed class Entity_Sheet1
{
    public List<Sheet> sheets { get; set; } = [];

    [Fill]
    public sealed class Sheet
    {
        public string name { get; set; } = "";

        public List<Param> list { get; set; } = [];
    }

    [Fill]
    public sealed class Param
    {
        public int MonsterId { get; set; }

        public string? Name { get; set; }

        public int Hp { get; set; }
    }
}
