namespace Server.Story;

/// <summary>The numbers are those of the contract.</summary>
internal enum StoryType
{
    Main = 1,
    Extra = 2,
}
