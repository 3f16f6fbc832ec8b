namespace Server.Battle.Scripts;

/// <summary>What a clause does. The card filter looks for these numbers in the scripts.</summary>
internal enum Effect
{
    Damage = 1,
    At = 10,
    Df = 12,
    Agi = 13,
    Range = 14,

    /// <summary>HP together with its maximum.</summary>
    MaxHp = 15,

    /// <summary>To a chosen free tile beside the unit.</summary>
    Move = 30,

    /// <summary>No life is lost and no SP comes back.</summary>
    ReturnToHand = 40,
    Discard = 41,
    GainSp = 51,
    LoseSp = 52,
    RaiseElement = 53,
    Strike = 60,

    /// <summary>A unit of at most the amount's level, not a legendary one, goes from the cemetery to the first free tile.</summary>
    Recall = 201,
    Heal = 1101,

    /// <summary>Damage whatever the DF.</summary>
    Pierce = 1102,
}
