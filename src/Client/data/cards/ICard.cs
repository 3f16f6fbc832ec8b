using Engine;
using Game.Master;
using Game.Skills;

namespace Game.Cards;

/// <summary>A card in a deck or a battle: where it is, whose it is and how it fares.</summary>
public interface ICard : ICardAdapter
{
    /// <summary>The place in the deck, from 0.</summary>
    int Index { get; set; }

    /// <summary>The owner; empty outside of battles.</summary>
    string PlayerOpenId { get; }

    /// <summary>The owner's number within the battle.</summary>
    int PlayerBattleId { get; }

    CardCondition Condition { get; }

    /// <summary>The picture that shows this card now, if there is one.</summary>
    CardImageBase? CardImage { get; }

    Sprite? FrameSprite { get; }

    Sprite? ElementSprite { get; }

    bool IsActionEnd { get; }

    bool IsLock { get; }

    CardVoice? Voice { get; }

    bool IsRemoveCandidate { get; }

    bool IsInvalidSkill { get; }

    bool IsInvalidAttack { get; }

    bool IsAwake { get; }

    bool IsRankedUp { get; }

    MasterCardData Master { get; }

    bool IsDead();

    /// <summary>Sees to it that the card's picture shows its art, if it has a picture; always calls back.</summary>
    void LoadSprite(Action callback);

    /// <summary>Sets one status value by its key, "hp" for example; unknown keys change nothing.</summary>
    /// <exception cref="InvalidCastException">The key holds values of another type.</exception>
    void SetCardData(string key, object? value);

    void SetCardImage(CardImageBase? cardImage);

    /// <summary>Takes the card back to its master values and to the flags that it had at the start of the battle.</summary>
    void ResetParameter();

    Skill[] GetSkillByCategory(SkillCategory category);

    Skill[] GetSkillsByType(SkillType type);

    Skill? GetSkillByType(SkillType type);

    Skill? GetSkillById(int skillId);

    /// <summary>The skills with these ids, in the order of the ids; those that the card lacks are left out.</summary>
    Skill[] GetSkillsById(int[] skillIds);

    /// <summary>Leaves out the attack when the card can break shields, else the breaking of shields.</summary>
    Skill[] FilterBreakSkill(Skill[] skills, bool canUseBreakSkill);

    /// <summary>A new card with the master values, outside of any battle.</summary>
    object Clone();
}
