/*
 * Hands the combined title text to the title dialog's opener.
 */
namespace Brannock.UI;

public sealed class ProfileTitleResultData(DialogResult result, string title) : DialogResultData(result)
{
    public string Title { get; } = title;
}
