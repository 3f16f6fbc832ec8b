namespace Server.State;

/// <summary>Something that a player has done, so many times. A deed with more to tell derives from this.</summary>
internal record Deed(DeedKind Kind, int Count = 1);
