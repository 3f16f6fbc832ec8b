namespace Game.Battle;

/// <summary>Tells the player in one line why something cannot be done.</summary>
public sealed class BattleAlertMessage : UnfoldingMessage
{
    private const float SHOW_DURATION = 0.2f;
    private const float SHOW_TIME = 1;

    public void ShowMessage(string text) => Unfold(text, SHOW_DURATION, SHOW_TIME);
}
