/// <summary>One change of places behind a loading screen.</summary>
public sealed class Transition
{
    /// <summary>Lets a transition go on that waits for it.</summary>
    public void Trigger()
    {
    }
}
