namespace Server.Battle.Scripts;

/// <summary>One effect of a skill and whom it meets.</summary>
/// <param name="IsOtherSide">Seen from the skill's owner.</param>
/// <param name="Tribe">Only units of this tribe are meant; 0 for all.</param>
/// <param name="AddsAt">The amount comes on top of the owner's AT.</param>
internal sealed record Clause(TargetKind Kind, bool IsOtherSide, Scope Scope, int Tribe, Effect Effect, int Amount, bool AddsAt)
{
    /// <summary>Whether the skill's owner picks a tile for it.</summary>
    public bool NeedsTile => Scope is Scope.ChosenInReach or Scope.ChosenAnywhere || Effect == Effect.Move;

    /// <summary>Whether it is a blow: it provokes counters, and looks like the element of whoever deals it.</summary>
    public bool IsBlow => Effect switch
    {
        Effect.Damage or Effect.Pierce => true,
        Effect.Heal or Effect.MaxHp or Effect.At or Effect.Df or Effect.Agi or Effect.Range or Effect.Move or Effect.ReturnToHand or Effect.Recall => false,
        Effect.Discard or Effect.GainSp or Effect.LoseSp or Effect.RaiseElement or Effect.Strike => false,
    };
}
