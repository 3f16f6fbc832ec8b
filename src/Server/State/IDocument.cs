namespace Server.State;

/// <summary>Something that the server keeps of a player under a name of its own, as JSON.</summary>
internal interface IDocument
{
    static abstract string Name { get; }
}
