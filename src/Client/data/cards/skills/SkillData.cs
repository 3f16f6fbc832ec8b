using Game.Master;

namespace Game.Skills;

/// <summary>What a skill is, whoever has it. Cards outlive a change of the language, so the texts are looked up when somebody reads them.</summary>
public sealed class SkillData
{
    private readonly MasterSkillData? master;
    private readonly string name = "";
    private readonly string description = "";

    public SkillData()
    {
    }

    public SkillData(int id, string name, string description, SkillType type, int cost, string? script)
    {
        Id = id;
        Type = type;
        this.name = name;
        this.description = description;
        Cost = cost;
        Script = script;
    }

    private SkillData(MasterSkillData master)
        : this(master.Id, "", "", master.Type, master.Cost, master.Script)
    {
        this.master = master;
    }

    public int Id { get; }

    public SkillType Type { get; }

    public string Name => master?.Name ?? name;

    public string Description => master?.Description ?? description;

    /// <summary>The SP that it takes.</summary>
    public int Cost { get; }

    /// <summary>What the server makes of it; skills without effects have none.</summary>
    public string? Script { get; }

    public static SkillData FromMasterData(MasterSkillData master) => new(master);
}
