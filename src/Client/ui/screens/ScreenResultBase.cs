namespace Brannock.ScreenManagement;

/// <summary>What a screen reports to whoever opened it. Callers ask for the kind of result that they know.</summary>
public abstract class ScreenResultBase
{
    public T? GetData<T>()
        where T : ScreenResultBase
        => this as T;

    public ScreenResultData? GetResultData() => GetData<ScreenResultData>();

    public DialogResultData? GetDialogResult() => GetData<DialogResultData>();
}
