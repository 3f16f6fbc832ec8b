namespace Brannock.ScreenManagement;

/// <param name="result">The answer as a word: "Yes", "No", "Ok", "Close", "Destroy" or "Notice".</param>
/// <param name="data">More about it.</param>
public sealed class ScreenResultData(string result, ScreenData? data = null) : ScreenResultBase
{
    public string Result { get; } = result;

    public ScreenData? Data { get; } = data;
}
