using Requests.Http;

/// <summary>What has become of the player's own review in the list.</summary>
public sealed class ReviewListDialogData(DialogResult result, CardDetailReceiveData.ReviewData review) : DialogResultData(result)
{
    /// <summary>The card's counts and averages, with that review in them.</summary>
    public CardDetailReceiveData.ReviewData Review { get; } = review;

    public CardDetailReceiveData.Comment? MyComment => Review.MyComment;
}
