using Engine;

namespace Brannock.CustomUI;

/// <summary>A toggle group for <see cref="CustomToggleGroupHelper"/>.</summary>
public class CustomToggleGroup : ToggleGroup;
