/// <summary>Who makes a player's choices.</summary>
public enum PlayerControl
{
    HumanSelf = 0,
    HumanOther = 1,
    AI = 2,
}
