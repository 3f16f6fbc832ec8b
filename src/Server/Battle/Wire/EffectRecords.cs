/*
 * Builds the effect part of an InvokeSkill message from a clause that has been carried out. Of
 * combines three readings of the clause: TypeOf gives the kind of change, AnimationOf the picture,
 * and Describe the results of each single change. The state has to be the one after the clause,
 * because results carry the new values beside the amounts. The switches over Effect have no
 * default arm, so a new effect needs an arm in each of them or it throws.
 */
using Server.Battle.Rules;
using Server.Battle.Scripts;

namespace Server.Battle.Wire;

/// <summary>What a clause has done, as the contract's effect with its results, and which of the game's animations shows it.</summary>
internal static class EffectRecords
{
    /// <summary>
    /// Sent as effect_type. Parameter also goes by it when it picks the key for an amount.
    /// </summary>
    private enum EffectType
    {
        Attack = 1,
        AddParam = 4,
        SubtractParam = 6,
        Replace = 14,
        CardToUnit = 16,
        UnitToCard = 18,
        CardToCard = 19,
        AddLeaderParam = 21,
        SubtractLeaderParam = 22,
        ReduceLife = 28,
    }

    /// <summary>
    /// All is sent for blows shown with DamageToAll and for clauses aimed at a leader, Unit for the
    /// rest.
    /// </summary>
    private enum Genre
    {
        Unit = 0,
        All = 1,
    }

    /// <summary>The game's effects "skill/…". Those of damage come in the four elements, whose number is added.</summary>
    private enum Animation
    {
        None = 0,
        Attack = 100,
        Damage = 110,
        Pierce = 120,
        DamageToAll = 130,
        Heal = 200,
        Rise = 210,
        Fall = 220,
        GainSp = 300,
        LoseSp = 310,
        RaiseElement = 320,
        Strike = 400,
    }

    /// <param name="userId">The battle id of the side that the clause has met.</param>
    public static object Of(Step.ClauseDone done, BattleState state, int userId)
    {
        // A shield has no card. Its skill then never counts as a basic attack, and its blows get
        // no element added.
        var card = done.Use.IsOfShield ? null : state[done.Use.Side].Cards[done.Use.Owner];
        // The basic attack is recognised by comparing the skill used with the one in the card's
        // Basics; a card without Basics has none.
        var animation = AnimationOf(done.Clause, done.Use.Skill == card?.Basics?.Attack);
        // Only a blow from a card adds the element: Pierce from a card whose element is number 2
        // gives 120 + 2 = 122, while the same clause from a shield stays 120.
        return new
        {
            effect_type = (int)TypeOf(done.Clause),
            effect_id = (int)animation + (done.Clause.IsBlow && card is not null ? (int)card.Element : 0),
            effect_genre = (int)(animation == Animation.DamageToAll || done.Clause.Kind == TargetKind.Leader ? Genre.All : Genre.Unit),
            results = done.Changes.SelectMany(change => Describe(done.Clause, change, state[done.Side], userId)),
        };
    }

    /// <summary>
    /// For the unit values the sign of the clause's amount decides, and 0 counts as subtracting.
    /// AnimationOf draws the same line, so type and animation agree.
    /// </summary>
    private static EffectType TypeOf(Clause clause) => clause.Effect switch
    {
        Effect.Damage or Effect.Pierce => EffectType.Attack,
        Effect.Heal => EffectType.AddParam,
        Effect.Move => EffectType.Replace,
        Effect.Recall => EffectType.CardToUnit,
        Effect.ReturnToHand => EffectType.UnitToCard,
        Effect.Discard => EffectType.CardToCard,
        Effect.GainSp or Effect.RaiseElement => EffectType.AddLeaderParam,
        Effect.LoseSp => EffectType.SubtractLeaderParam,
        Effect.Strike => EffectType.ReduceLife,
        Effect.At or Effect.Df or Effect.Agi or Effect.Range or Effect.MaxHp => clause.Amount > 0 ? EffectType.AddParam : EffectType.SubtractParam,
    };

    /// <summary>
    /// The first matching arm wins. A basic attack keeps its own animation even if its scope is
    /// All, and the scope is tested before plain Damage and Pierce.
    /// </summary>
    private static Animation AnimationOf(Clause clause, bool isBasicAttack) => clause.Effect switch
    {
        Effect.Damage when isBasicAttack => Animation.Attack,
        Effect.Damage or Effect.Pierce when clause.Scope == Scope.All => Animation.DamageToAll,
        Effect.Damage => Animation.Damage,
        Effect.Pierce => Animation.Pierce,
        Effect.Heal => Animation.Heal,
        Effect.GainSp => Animation.GainSp,
        Effect.LoseSp => Animation.LoseSp,
        Effect.RaiseElement => Animation.RaiseElement,
        Effect.Strike => Animation.Strike,
        Effect.Move or Effect.Recall or Effect.ReturnToHand or Effect.Discard => Animation.None,
        Effect.At or Effect.Df or Effect.Agi or Effect.Range or Effect.MaxHp => clause.Amount > 0 ? Animation.Rise : Animation.Fall,
    };

    /// <summary>
    /// The snake_case names of the parameter and the locals become keys of the message through the
    /// anonymous types, so renaming them changes the contract.
    /// </summary>
    private static IEnumerable<object> Describe(Clause clause, Change change, Side side, int user_id)
    {
        var field_position = change.Tile;
        // The tile may be empty after the clause, for example when the unit has returned to the
        // hand. The arms that read the unit's values need it to be still there.
        var unit = side.Taken.Contains(change.Tile) ? side[change.Tile] : default;
        // Tile and Amount change their meaning with the effect. For Move, Tile is where the unit
        // came from and Amount is the tile it went to; for Recall, Tile is where the card arrives.
        // For Damage, an amount of -30 is sent as damage 30, and has_close is set once no HP is
        // left.
        return clause.Effect switch
        {
            Effect.Damage or Effect.Pierce => [new { user_id, field_position, hp = unit.Hp, damage = -change.Amount, has_close = unit.Hp == 0 }],
            Effect.Heal => [Parameter("hp", unit.Hp)],
            Effect.At => [Parameter("at", unit.At)],
            Effect.Df => [Parameter("df", unit.Df)],
            Effect.Agi => [Parameter("agi", unit.Agi)],
            Effect.Range => [Parameter("rng", unit.Range)],
            Effect.MaxHp => [Parameter("max_hp", unit.MaxHp), Parameter("hp", unit.Hp)],
            Effect.Move => [new { user_id, field_position, new_position = change.Amount, card_index = change.Card }],
            Effect.Recall => [new { user_id, card_index = change.Card, new_position = change.Tile }],
            Effect.ReturnToHand => [new { user_id, field_position, condition = (int)Zone.Hand }],
            Effect.Discard => [new { user_id, card_index = change.Card, condition = (int)Zone.Cemetery }],
            Effect.GainSp or Effect.LoseSp => [new { user_id, param_name = "sp", value = side.Sp }],
            Effect.RaiseElement => [new { user_id, param_name = "element_level", sub_param = change.Card, value = side.Elements[ElementLevels.Elements[change.Card!.Value]] }],

            // A dictionary, since the leader's position has to stand there as null.
            Effect.Strike =>
            [
                new Dictionary<string, int?>
                {
                    // Shields count from 0 and positions from 1, so shield 0 is sent as 1. A null
                    // card stays null in the sum, which marks the leader, and its life is then
                    // sent as 0.
                    ["user_id"] = user_id,
                    ["position"] = change.Card + 1,
                    ["total_life"] = side.Life,
                    ["life"] = change.Card is { } shield ? side.LifeOfShield(shield) : 0,
                },
            ],
        };

        // Sends the new value with the size of the change, never negative: AT lowered by 10 to 30
        // gives value 30 and subtract_value 10.
        object Parameter(string param_name, int value) => TypeOf(clause) == EffectType.AddParam
            ? new { user_id, field_position, param_name, value, add_value = change.Amount }
            : new { user_id, field_position, param_name, value, subtract_value = -change.Amount };
    }
}
