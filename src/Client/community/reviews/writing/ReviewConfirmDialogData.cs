/// <summary>A question about a review, with the review's stars and words.</summary>
public sealed class ReviewConfirmDialogData : CommonDialogData
{
    public int starCount { get; set; }

    public string? ReviewMessage { get; set; }
}
