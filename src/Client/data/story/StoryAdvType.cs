public enum StoryAdvType
{
    /// <summary>A scene that is told.</summary>
    Scenra = 1,
    Battle = 2,
}
