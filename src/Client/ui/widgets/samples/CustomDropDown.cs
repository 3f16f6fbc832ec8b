using Engine;

namespace Brannock.CustomUI;

/// <summary>A drop-down list for <see cref="CustomDropDownHelper"/>.</summary>
public class CustomDropDown : DropDown;
