using Brannock.UI;

namespace Game.Battle;

/// <summary>A button that stands for a deck.</summary>
public sealed class DeckButtonController : ButtonBase;
