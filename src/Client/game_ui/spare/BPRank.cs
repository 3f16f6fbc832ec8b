/// <summary>The places of the point ranking that have a marker of their own.</summary>
public enum BPRank
{
    Others = -1,
    First = 1,
    Second = 2,
    Third = 3,
}
