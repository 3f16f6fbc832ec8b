/// <content>The answer to a button that this game's home does not have.</content>
public sealed partial class HomeScreen
{
    public void OnMockBattleClicked()
    {
    }
}
