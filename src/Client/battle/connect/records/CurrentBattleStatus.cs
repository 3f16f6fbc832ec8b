namespace Requests.Http;

public enum CurrentBattleStatus
{
    /// <summary>The room was made, but its battle never began.</summary>
    None = 0,
    Battle = 1,
    Ended = 2,
}
