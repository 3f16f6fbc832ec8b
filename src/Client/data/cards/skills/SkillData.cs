using Game.Master;

namespace Game.Skills;

/// <summary>What a skill is, whoever has it.</summary>
public sealed class SkillData
{
    public SkillData()
    {
    }

    public SkillData(int id, string name, string description, SkillType type, int cost, string? script)
    {
        Id = id;
        Type = type;
        Name = name;
        Description = description;
        Cost = cost;
        Script = script;
    }

    public int Id { get; }

    public SkillType Type { get; }

    public string Name { get; } = "";

    public string Description { get; } = "";

    /// <summary>The SP that it takes.</summary>
    public int Cost { get; }

    /// <summary>What the server makes of it; skills without effects have none.</summary>
    public string? Script { get; }

    public static SkillData FromMasterData(MasterSkillData master) => new(master.Id, master.Name, master.Description, master.Type, master.Cost, master.Script);
}
