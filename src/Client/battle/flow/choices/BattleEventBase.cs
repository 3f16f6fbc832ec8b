namespace Game.Battle;

/// <summary>A choice of the player, on its way from the control that took it to the step that asked for it.</summary>
public abstract class BattleEventBase
{
    /// <summary>Null when the choice is of another kind.</summary>
    public T? ConvertTo<T>()
        where T : BattleEventBase
        => this as T;
}
