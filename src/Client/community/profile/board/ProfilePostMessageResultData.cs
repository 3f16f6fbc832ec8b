/// <summary>
/// Pairs the message dialog's closing result with the entered text.
/// </summary>
public sealed class ProfilePostMessageResultData(DialogResult result, string message) : DialogResultData(result)
{
    public string Message { get; } = message;
}
