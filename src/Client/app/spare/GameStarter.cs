using Engine;

/// <summary>Marks an object of a scene; it does nothing by itself.</summary>
public sealed class GameStarter : Component;
