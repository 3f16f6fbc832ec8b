using Engine;

namespace Brannock.CustomUI;

/// <summary>A switch group for <see cref="CustomSwitchGroupHelper"/>.</summary>
public class CustomSwitchGroup : ToggleGroup;
