using Engine;

/// <summary>A box for one digit. While it is empty a caret may stand or blink in it.</summary>
public sealed class NumberDisplayComponent : Component
{
    private const string CaretText = "_";

    /// <summary>Whether the caret blinks now.</summary>
    [Fill]
    private bool isBlinking;

    /// <summary>Seconds between two changes of the caret.</summary>
    [Fill]
    private float blinkingInterval = 1;

    /// <summary>Whether an empty box shows its caret when it does not blink.</summary>
    [Fill]
    private bool isDisplayCaret;

    private InputField inputField;
    private Label placeholderText;

    public bool IsEmpty => string.IsNullOrEmpty(inputField.Text);

    public string GetText() => inputField.Text;

    public void SetText(string text) => inputField.Text = text;

    public void Clear() => SetText("");

    public void StartBlink() => isBlinking = true;

    public void StopBlink()
    {
        isBlinking = false;
        SetCaret();
    }

    public void SetCaret() => ShowCaret(isDisplayCaret);

    protected override void OnCreated()
    {
        inputField = GetComponent<InputField>()!;
        placeholderText = (Label)inputField.Placeholder;
        SetCaret();
        Timer.Every(blinkingInterval, Blink, this);
    }

    private void Blink()
    {
        if (isBlinking && IsEmpty)
            ShowCaret(placeholderText.Text.Length == 0);
    }

    private void ShowCaret(bool isShown) => placeholderText.Text = isShown ? CaretText : "";
}
