namespace Requests;

/// <summary>Whether players may choose their decks now.</summary>
public enum AllowSelect
{
    No = 0,
    Yes = 1,
}
