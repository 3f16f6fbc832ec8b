/// <summary>
/// Pairs the comment dialog's closing result with its field's text.
/// </summary>
public sealed class ProfileCommentEditResultData(DialogResult result, string comment) : DialogResultData(result)
{
    public string Comment { get; } = comment;
}
