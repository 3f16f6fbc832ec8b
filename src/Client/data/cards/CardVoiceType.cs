namespace Game.Cards;

/// <summary>The occasions on which a card speaks. The first nine are numbered like the slots of its skills.</summary>
public enum CardVoiceType
{
    Attack = 0,
    Rest = 1,
    Move = 2,
    ShieldBreak = 3,
    LeaderBreak = 4,
    Skill1 = 5,
    Skill2 = 6,
    Skill3 = 7,
    Skill4 = 8,
    Summon = 9,
    Close = 10,
    Speech = 11,
}
