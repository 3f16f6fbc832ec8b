using Engine;

namespace Brannock.CustomUI;

/// <summary>A toggle for <see cref="CustomToggleHelper"/>.</summary>
public class CustomToggle : Toggle;
