namespace Brannock.ScreenManagement;

/// <summary>What a screen reports to whoever opened it.</summary>
public abstract class ScreenResultBase
{
    public T? GetData<T>()
        where T : ScreenResultBase
        => this as T;

    public ScreenResultData? GetResultData() => GetData<ScreenResultData>();
}
