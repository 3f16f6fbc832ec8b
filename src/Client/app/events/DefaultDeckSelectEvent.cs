using Brannock.StateManagement;

namespace Game.Events;

/// <summary>The new player may choose their first deck.</summary>
public sealed class DefaultDeckSelectEvent() : StateEventData(GameEvents.DEFAULT_DECK_SELECT);
