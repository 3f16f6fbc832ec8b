using Engine;

namespace Brannock.CustomUI;

/// <summary>A switch for <see cref="CustomSwitchHelper"/>.</summary>
public class CustomSwitch : Toggle;
