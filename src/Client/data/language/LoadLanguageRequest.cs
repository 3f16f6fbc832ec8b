/*
 * Lets a task wait until SetDone(true) is called; SetDone(false) makes it wait again.
 */
using Engine;

public sealed class LoadLanguageRequest : IWait
{
    public bool IsDone { get; private set; }

    public bool KeepWaiting => !IsDone;

    public void SetDone(bool flag) => IsDone = flag;
}
