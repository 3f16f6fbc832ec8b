/// <summary>For the puzzles.</summary>
public sealed class CheckruneBeginnerAnimation : BeginnerAnimation
{
    /// <summary>
    /// Has to yield the same object throughout, since OnDestroyed removes the listener from
    /// whatever this returns then.
    /// </summary>
    protected override BeginnerFlag Beginner => GameDatabase.CheckruneBeginner;
}
