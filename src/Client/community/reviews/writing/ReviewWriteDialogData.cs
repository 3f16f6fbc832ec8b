/*
 * Carries a stored review back to the writing dialog's opener: the player's comment, if any, and
 * the server's whole answer.
 */
using Requests.Http;

public sealed class ReviewWriteDialogData(DialogResult result, CardDetailReceiveData.Comment? myComment, ReviewCreateReceiveData receiveData) : DialogResultData(result)
{
    public CardDetailReceiveData.Comment? MyComment { get; } = myComment;

    public ReviewCreateReceiveData ReceiveData { get; } = receiveData;
}
