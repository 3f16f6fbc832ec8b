/*
 * Logs characters as they are validated, text changes and the text when editing ends; the base's
 * onAwake runs only if a CustomInputField stands on the same object.
 */
using Brannock.UI;
using Engine;

namespace Brannock.CustomUI;

/// <summary>A sample of a text field that logs what is typed.</summary>
public class CustomInputFieldHelper : InputFieldBase
{
    protected override void onAwake()
    {
        if (Companion.Finds<CustomInputField>(this, nameof(CustomInputFieldHelper)))
            base.onAwake();
    }

    protected override char onValidateInput(string inputString, int num, char inputChar)
    {
        Log.Info("[CustomInputFieldHelper]: onValidateInput");
        Log.Info($"{inputChar}");
        // The base's answer is passed on unchanged, so a character logged above is not necessarily
        // the one returned.
        return base.onValidateInput(inputString, num, inputChar);
    }

    protected override void onValueChanged(string inputString)
    {
        Log.Info("[CustomInputFieldHelper]: onValueChanged");
        Log.Info(inputString);
    }

    protected override void onEndEdit(string inputString)
    {
        Log.Info("[InputFieldHelper]: onEndEdit");
        Log.Info(inputString);
    }
}
