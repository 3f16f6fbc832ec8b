using Engine;

/// <summary>Marks what a pager leafs through.</summary>
public class PagerItem : Component;
