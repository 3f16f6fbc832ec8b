/// <summary>
/// Kinds of story by number; an unset value is None.
/// </summary>
public enum StoryType
{
    None = 0,
    Main = 1,
    Extra = 2,
    Limited = 3,
}
