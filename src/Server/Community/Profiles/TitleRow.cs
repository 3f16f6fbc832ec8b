namespace Server.Community;

/// <param name="Feat">What earns it when it reaches the count; none for a title that is given as a prize.</param>
internal sealed record TitleRow(int Id, TitleKind Kind, Phrase Words, Phrase HowTo, Feat? Feat = null, int Count = 0)
{
    /// <summary>Every player has it from the start.</summary>
    public bool IsFree => Feat is not null && Count == 0;

    /// <summary>The game joins the parts of a title as they are, so an English one brings its blank.</summary>
    public Phrase Part => Words with { English = Kind == TitleKind.Set || Words.English[0] == '\'' ? Words.English : $" {Words.English}" };
}
