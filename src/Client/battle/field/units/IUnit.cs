using System.Numerics;
using Brannock.Effect;
using Engine;
using Game.Cards;
using Game.Skills;
using Requests;

namespace Game.Battle;

/// <summary>A card on the field. It keeps no value of its own: steps write to the card and ask the unit to show it.</summary>
public interface IUnit : ICard
{
    /// <summary>Whether it is an ordinary unit that stands on a tile.</summary>
    bool ValidForBattle { get; }

    SceneObject SceneObject { get; }

    Vector3 Position { get; }

    Quaternion Rotation { get; }

    ReadOnlyValue<UnitActionState> ActionState { get; }

    /// <summary>The card itself, which outlives the unit.</summary>
    ICard Card { get; }

    void Initialize(ICard card);

    /// <summary>The place in the order of action, for the developers' status text.</summary>
    void SetBattlePriority(int priority);

    void SetPosition(Vector3 position);

    void Show();

    void Hide();

    /// <summary>Gives it back to the pool.</summary>
    void Remove();

    EffectTransform GetEffectTransform(UnitEffectPosition position);

    /// <summary>Greets it on its tile; nobody waits for that.</summary>
    void PlayArrivalEffect();

    /// <summary>Celebrates its new rank; nobody waits for that.</summary>
    void PlayRankUpEffect();

    /// <summary>Shows who deals a blow: it lunges at a point of the field, or with a longer range shoots at it. Returns the seconds until that lands.</summary>
    float PlayBlow(Vector3 target);

    /// <summary>Glides to its place from where it stood before; nobody waits for that.</summary>
    void PlayMoveFrom(Vector3 start);

    void PlayRemoveEffect(Action? callback);

    /// <summary>Lets a text rise from it. The condition alone chooses the effect.</summary>
    void PlayTextEffect(string effectName, string text, Action? callback, SKillCondition condition);

    /// <summary>Plays a skill's effect with a text that tells the change, and calls back once. Under an effect over the whole field there is only the text.</summary>
    void PlaySkillEffect(
        SkillAffectTarget affectTarget, SkillAffectType affectType, int effectId, string affectValue, Action? callback, SkillEffectGenre affectGanre, SKillCondition condition);

    /// <summary>Plays a skill's effect without a text, and calls back at the moment when it takes hold.</summary>
    void PlaySkillEffect(int effectId, Action? callback, SkillEffectGenre affectGanre, SKillCondition condition);

    void CheckDead();

    void ChangeActionState(UnitActionState state);

    /// <summary>Takes the card back to its master values and shows it alive.</summary>
    void Revival();

    /// <summary>Shows that its player has chosen it for revival.</summary>
    void ShowReviving();

    /// <summary>Follows its tile while fallen units are chosen for revival.</summary>
    void OnTileSelect(TileSelectState state);

    /// <summary>Lets the SP that lies on the fallen card fly back to its player.</summary>
    void PlaySpBack(Action? callback);

    /// <summary>Shows whether the card lives; true when that has changed.</summary>
    bool UpdateUnitCondition();

    /// <summary>Shows the card anew, changed or not, whatever the flag says.</summary>
    void UpdateUnit(bool force);

    /// <summary>Greys the card when it has acted.</summary>
    void CheckActionEnd();

    void CloseDeadSp();

    void PlayRiseEffect(Action? callback);

    void SetRiseColor();

    void PlaySummonTween();
}
