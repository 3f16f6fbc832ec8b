using Engine;

namespace Game.CardFilter;

/// <summary>Holds the templates from which a group makes its controls.</summary>
public abstract class FilterGeneratorBase : Component;
