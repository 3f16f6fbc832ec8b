using Game.Master;

namespace Game.Skills;

/// <summary>What a skill is, whoever has it.</summary>
public sealed class SkillData
{
    private readonly int id;
    private readonly SkillType type;
    private readonly string name = "";
    private readonly string desc = "";
    private readonly int cost;
    private readonly string? script;

    public SkillData()
    {
    }

    public SkillData(int id, string name, string description, SkillType type, int cost, string? script)
    {
        this.id = id;
        this.type = type;
        this.name = name;
        desc = description;
        this.cost = cost;
        this.script = script;
    }

    public int Id => id;

    public SkillType Type => type;

    public string Name => name;

    public string Description => desc;

    /// <summary>The SP that it takes.</summary>
    public int Cost => cost;

    /// <summary>What the server makes of it; skills without effects have none.</summary>
    public string? Script => script;

    public static SkillData FromMasterData(MasterSkillData master) => new(master.Id, master.Name, master.Description, master.Type, master.Cost, master.Script);
}
