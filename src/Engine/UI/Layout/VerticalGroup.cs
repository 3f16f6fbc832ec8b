namespace Engine;

/// <summary>A column.</summary>
public class VerticalGroup : StackGroup;
