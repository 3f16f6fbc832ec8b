using Brannock.ScreenManagement;

/// <param name="result">The button that was pressed.</param>
/// <param name="data">More about the answer.</param>
public class DialogResultData(DialogResult result, ScreenData? data = null) : ScreenResultBase
{
    public DialogResult Result { get; } = result;

    public ScreenData? Data { get; } = data;
}
