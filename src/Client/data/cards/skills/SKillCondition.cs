namespace Game.Skills;

/// <summary>Whether a change helps or harms; it colours the text that tells of it.</summary>
public enum SKillCondition
{
    Good = 0,
    Bad = 1,
    Normal = 2,
}
