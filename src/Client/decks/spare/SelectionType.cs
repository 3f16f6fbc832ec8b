namespace Game.Cards;

/// <summary>How many cards a <see cref="CardSelector"/> holds.</summary>
public enum SelectionType
{
    None = 0,
    Single = 1,
    Multi = 2,
}
