/// <summary>For the battles against the computer.</summary>
public sealed class SingleBeginnerAnimation : BeginnerAnimation
{
    protected override BeginnerFlag Beginner => GameDatabase.SingleBeginner;
}
