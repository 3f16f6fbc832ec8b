using Brannock.UI;

namespace Client.Tests;

/// <summary>A text field that takes digits only.</summary>
public sealed class DigitField : InputFieldBase
{
    protected override char onValidateInput(string inputString, int num, char inputChar) => char.IsDigit(inputChar) ? inputChar : '\0';
}
