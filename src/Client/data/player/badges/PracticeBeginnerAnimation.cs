/// <summary>For the practice battles.</summary>
public sealed class PracticeBeginnerAnimation : BeginnerAnimation
{
    protected override BeginnerFlag Beginner => GameDatabase.PracticeBeginner;
}
