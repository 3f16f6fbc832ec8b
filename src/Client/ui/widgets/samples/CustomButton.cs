using Engine;

namespace Brannock.CustomUI;

/// <summary>A button for <see cref="CustomButtonHelper"/>.</summary>
public class CustomButton : Button;
