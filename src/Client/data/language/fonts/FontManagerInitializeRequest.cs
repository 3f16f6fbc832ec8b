/*
 * Lets a task wait until SetStatus reports success or an error; an error alone ends the wait too.
 */
using Engine;

public sealed class FontManagerInitializeRequest : IWait
{
    private bool isDone;

    public bool IsDone => isDone || IsError;

    public bool IsError { get; private set; }

    public bool KeepWaiting => !IsDone;

    public void SetStatus(bool isDone, bool isError) => (this.isDone, IsError) = (isDone, isError);
}
