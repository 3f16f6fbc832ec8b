using Engine;

namespace Brannock.UI;

/// <summary>The game's text field. A derived one may look at every character before it is taken.</summary>
public class InputFieldBase : UIBase, IUIController
{
    [Fill]
    protected InputField? inputField;

    [Fill]
    private bool validateInput = true;

    [Fill]
    private bool valueChanged = true;

    [Fill]
    private bool endEdit = true;

    /// <summary>Changes what the field shows, not what the player has typed.</summary>
    public void SetText(string text) => inputField!.Label.Text = text;

    public void ToggleInteractable(bool intaractable) => inputField!.Interactable = intaractable;

    public void Enable() => inputField!.Enabled = inputField.Interactable = true;

    public void Disable() => inputField!.Enabled = false;

    protected override void onSetup()
    {
        if (!inputField.Exists())
            inputField = GetComponent<InputField>();
    }

    protected override void onSetupOnce()
    {
        if (!inputField.Exists())
            return;
        if (validateInput)
            inputField.Validator += onValidateInput;
        if (valueChanged)
            inputField.Changed.Add(onValueChanged);
        if (endEdit)
            inputField.Finished.Add(onEndEdit);
    }

    /// <summary>Answers the character to insert for a typed one; '\0' inserts none.</summary>
    protected virtual char onValidateInput(string inputString, int num, char inputChar) => inputChar;

    protected virtual void onValueChanged(string inputString)
    {
    }

    protected virtual void onEndEdit(string inputString)
    {
    }
}
