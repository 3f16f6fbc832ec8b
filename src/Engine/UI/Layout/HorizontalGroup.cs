namespace Engine;

/// <summary>A row.</summary>
public class HorizontalGroup : StackGroup;
