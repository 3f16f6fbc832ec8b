namespace Server.Community;

/// <summary>The part of a list that a call asks for, cut to what the server hands out at once.</summary>
internal record Page(int Offset, int Limit)
{
    public const int Longest = 100;

    private const int Furthest = 100_000;

    public int Offset { get; } = Math.Clamp(Offset, 0, Furthest);

    public int Limit { get; } = Math.Clamp(Limit, 0, Longest);

    public IEnumerable<T> Of<T>(IEnumerable<T> all) => all.Skip(Offset).Take(Limit);
}
