namespace Game.Cards;

/// <summary>The state of a deck's place in the deck list.</summary>
public sealed class EditData(bool isNew, bool isOpen)
{
    /// <summary>Whether the place can be used.</summary>
    public bool IsOpen = isOpen;

    /// <summary>Whether the server has no deck there yet.</summary>
    public bool IsNew = isNew;
}
