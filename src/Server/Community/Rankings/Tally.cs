namespace Server.Community;

/// <summary>How the points of a term's battles come together.</summary>
internal enum Tally
{
    Sum,
    Best,
    Latest,
}
