namespace Engine;

/// <summary>An item and the place it has, or had, in a list.</summary>
public readonly record struct ListItem<T>(int Index, T Item);
