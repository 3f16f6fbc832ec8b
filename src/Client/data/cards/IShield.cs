using Engine;
using Game.Skills;

namespace Game.Cards;

/// <summary>A shield in a deck or a battle, whose life others follow.</summary>
public interface IShield : IShieldAdapter
{
    /// <summary>The place in the deck, from 0.</summary>
    int Index { get; set; }

    /// <summary>Gives a subscriber the present life at once, then each change.</summary>
    ReadOnlyValue<int> Life { get; }

    bool IsDead { get; }

    /// <summary>What the breaking of the shield sets off.</summary>
    Skill? BreakSkill { get; }

    /// <summary>The picture that shows this shield now, if there is one.</summary>
    CardImageBase? CardImage { get; }

    void SetCardImage(CardImageBase? cardImage);

    /// <summary>Loads the art; always calls back.</summary>
    void LoadSprite(Action callback);

    /// <summary>A new shield with its full life, outside of any battle.</summary>
    object Clone();

    /// <summary>Takes life away, below 0 too.</summary>
    void ApplyDamage(int damage, ICard? atttacker);

    void SetLife(int value);
}
