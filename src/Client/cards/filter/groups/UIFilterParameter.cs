namespace Game.CardFilter;

/// <summary>Holds the ranges of a card's numbers.</summary>
public sealed class UIFilterParameter : UIFilterBase;
