using Engine;

namespace Brannock.CustomUI;

/// <summary>A text field for <see cref="CustomInputFieldHelper"/>.</summary>
public class CustomInputField : InputField;
