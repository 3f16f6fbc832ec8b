using Brannock.UI;

namespace Game.Battle;

/// <summary>Raises or lowers the level of an element.</summary>
public sealed class ElementButton : ButtonBase;
