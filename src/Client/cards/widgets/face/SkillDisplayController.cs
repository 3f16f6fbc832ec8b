/*
 * Copies the template once for each listed skill and keeps the copies, so that RemoveAll can
 * destroy them. Setup only appends; Refresh clears the old rows first.
 */
using Engine;
using Game.Skills;

namespace Game.Cards;

/// <summary>Lists the skills of a card or shield below its object, but for those that every unit has.</summary>
public sealed class SkillDisplayController : Component
{
    [Fill]
    public SkillDisplay SkillTemplate;

    private readonly List<SkillDisplay> skillObjects = [];

    public void Setup(ICard card) => Setup(card.Skills);

    public void Setup(IShield shield) => Setup([shield.BreakSkill]);

    public void Setup(IEnumerable<Skill?> skills)
    {
        // OfType drops nulls, so a shield whose BreakSkill is null gets no row.
        foreach (var skill in skills.OfType<Skill>().Where(skill => skill.Category != SkillCategory.Basic))
        {
            var row = (SkillDisplay)SkillTemplate.CopyObject(SceneObject);
            row.Display(skill);
            skillObjects.Add(row);
        }
    }

    public void RemoveAll()
    {
        skillObjects.ForEach(row => row.SceneObject.Destroy());
        // Without this, the next RemoveAll would destroy the same rows again.
        skillObjects.Clear();
    }

    public void Refresh(ICard card)
    {
        RemoveAll();
        Setup(card);
    }

    public void Refresh(IShield shield)
    {
        RemoveAll();
        Setup(shield);
    }
}
