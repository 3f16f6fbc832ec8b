using Engine;
using Game.Master;

namespace Game.Skills;

/// <summary>Makes the skills of cards and shields.</summary>
public class SkillManager : Component
{
    /// <summary>Cards share their skills: the catalogue's would otherwise hold thousands of the same attack.</summary>
    private readonly Dictionary<(int Id, SkillCategory Category, SkillIndexName Slot), Skill> made = [];

    private MasterDataSource<MasterSkillData>? skillDataSource;

    /// <summary>Takes the skills from another table than the newest.</summary>
    public void SetDataSource(MasterDataSource<MasterSkillData>? source)
    {
        skillDataSource = source;
        made.Clear();
    }

    /// <summary>All skills of a card in the order of their slots; null stands for one that the table lacks.</summary>
    public Skill?[] CreateSkillsForCard(MasterCardData cardData)
    {
        var skills = new List<Skill?>();
        if (cardData.RankupElementLevel is { } level && MasterSkillData.CreateRankupSkill(cardData.Element, level, cardData.RankupParameters) is { } rankup)
            skills.Add(new Skill(SkillData.FromMasterData(rankup), SkillCategory.Special, SkillIndexName.Rankup));
        Add(cardData.AttackSkillId, SkillCategory.Basic, SkillIndexName.Attack);
        Add(cardData.RestSkillId, SkillCategory.Basic, SkillIndexName.Rest);
        Add(cardData.MoveSkillId, SkillCategory.Basic, SkillIndexName.Move);
        Add(cardData.ShieldBreakSkillId, SkillCategory.Basic, SkillIndexName.ShieldBreak);
        Add(cardData.LeaderBreakSkillId, SkillCategory.Basic, SkillIndexName.LeaderBreak);
        Add(cardData.SkillId1, SkillCategory.Special, SkillIndexName.Skill1);
        Add(cardData.SkillId2, SkillCategory.Special, SkillIndexName.Skill2);
        Add(cardData.SkillId3, SkillCategory.Special, SkillIndexName.Skill3);
        Add(cardData.SkillId4, SkillCategory.Special, SkillIndexName.Skill4);
        return [.. skills];

        void Add(int? skillId, SkillCategory category, SkillIndexName indexName)
        {
            if (skillId is { } id)
                skills.Add(CreateSkillFromId(id, category, indexName));
        }
    }

    /// <summary>A skill of the table, or null.</summary>
    public Skill? CreateSkillFromId(int skillId, SkillCategory category, SkillIndexName indexName)
    {
        if (made.TryGetValue((skillId, category, indexName), out var known))
            return known;
        skillDataSource ??= MasterDataManager.SkillSources.Latest;
        if (skillDataSource?.GetById(skillId) is { } skill)
            return made[(skillId, category, indexName)] = new Skill(SkillData.FromMasterData(skill), category, indexName);
        Log.Error($"[SkillManager]: スキルID：{skillId} はマスタデータベースに見つけられません");
        return null;
    }
}
