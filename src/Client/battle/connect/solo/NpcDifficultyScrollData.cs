using Brannock.AdvScroll;
using Requests.Http;

/// <summary>The levels of the computer, and who hears of a tap on one.</summary>
public sealed class NpcDifficultyScrollData(Action<FreeBattleTypeEntry> buttonClickCallback) : AdvScrollData
{
    public Action<FreeBattleTypeEntry> ButtonClickCallback => buttonClickCallback;
}
