using Game.Skills;
using Requests;

namespace Game.Battle;

/// <summary>Whose skill a message tells of, as found on the field when its step begins. What is not there is null.</summary>
public sealed class SkillOwner
{
    public SkillOwner(SkillOwnerData record)
    {
        var battle = BattleManager.Instance!;
        Record = record;
        Player = battle.Players.PlayerById(record.UserId);
        Area = battle.BattleArea.GetPlayerArea(record.UserId);
        if (IsShield)
        {
            ShieldBoard = Area?.FindShield(record.CardIndex);
            Skill = ShieldBoard?.Card.BreakSkill;
            return;
        }

        IsPlacingArea = Area?.PlacingArea.PlacingUnit?.Index == record.CardIndex;
        Tile = Area?.GetSquareByCardIndex(record.CardIndex);
        Unit = IsPlacingArea ? Area!.PlacingArea.PlacingUnit : Tile?.Unit;
        Skill = record.SkillId is { } id ? Unit?.GetSkillById(id) : null;
    }

    public SkillOwnerData Record { get; }

    public IBattlePlayer? Player { get; }

    public PlayerArea? Area { get; }

    public bool IsSelf => Player is { IsHuman: true };

    public bool IsShield => Record.Type == UnitType.Shield;

    /// <summary>Whether it is the unit that waits in the slot.</summary>
    public bool IsPlacingArea { get; }

    public SquareTile? Tile { get; }

    public IUnit? Unit { get; }

    public ShieldBoard? ShieldBoard { get; }

    public Skill? Skill { get; }
}
