namespace Game.DeckEdit;

/// <summary>What a tap on a slot of the deck under edit does.</summary>
public enum CardEditMode
{
    /// <summary>Has no controller.</summary>
    ShowParams = 0,

    /// <summary>Two slots change what they hold; an empty one leads to the picker.</summary>
    Exchange = 1,

    /// <summary>The slot gets a copy from the selected area.</summary>
    Insert = 2,

    /// <summary>The slot is emptied.</summary>
    Eraser = 3,
}
