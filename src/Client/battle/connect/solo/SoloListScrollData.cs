using Brannock.AdvScroll;

/// <summary>The practices or the puzzles, and who hears of a tap on one.</summary>
public sealed class SoloListScrollData(Action<SoloListData> buttonClickCallback) : AdvScrollData
{
    public Action<SoloListData> ButtonClickCallback => buttonClickCallback;
}
