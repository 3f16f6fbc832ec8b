namespace Server.Community;

/// <summary>What is reviewed: all printings of a card or of a shield.</summary>
/// <param name="Kind">As the contract numbers it.</param>
internal readonly record struct Subject(int Kind, int BaseId)
{
    public const int Card = 1;
    public const int Shield = 2;
}
