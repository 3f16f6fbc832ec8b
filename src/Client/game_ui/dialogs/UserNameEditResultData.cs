/// <param name="result">The button that was pressed.</param>
/// <param name="name">The name that the player has entered.</param>
public sealed class UserNameEditResultData(DialogResult result, string name) : DialogResultData(result)
{
    public string Name { get; } = name;
}
