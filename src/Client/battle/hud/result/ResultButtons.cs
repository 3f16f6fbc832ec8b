namespace Game.Battle;

/// <summary>The ways on from a result.</summary>
[Flags]
internal enum ResultButtons
{
    None = 0,
    Home = 1,
    Retry = 2,
    Next = 4,
    Follow = 8,
}
