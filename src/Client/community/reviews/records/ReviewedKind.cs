/// <summary>What a review is about, as calls and dialogs name it.</summary>
public static class ReviewedKind
{
    public const int Card = 1;
    public const int Shield = 2;
}
