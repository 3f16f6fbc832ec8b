using Brannock.UI;

/// <summary>A text field for a number or an id. Japanese keyboards type those in full width, which only looks different.</summary>
public sealed class KeyField : InputFieldBase
{
    protected override char onValidateInput(string inputString, int num, char inputChar) => GameUtility.ToHalfWidth(inputChar);
}
