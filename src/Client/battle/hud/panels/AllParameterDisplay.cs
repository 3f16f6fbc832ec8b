using Brannock.UI;
using Engine;
using Game.Instruction;

namespace Game.Battle;

/// <summary>Lays all values of every unit over the field, until the next touch. Card windows make room for them meanwhile.</summary>
public sealed class AllParameterDisplay : UIBase
{
    /// <summary>The click that opens it must not close it.</summary>
    private long openedFrame;

    private Action? bringBackWindows;

    public void Setup()
    {
        Show(true);
        openedFrame = Stage.Current.Clock.FrameCount;
        foreach (var area in BattleManager.Instance!.BattleArea.PlayerAreaList)
        {
            PutAway(area.SlideWindows);
            var groups = area.ParameterGroupList;
            if (groups.Count != area.SquareList.Count)
            {
                GameLog.ErrorOutput("SqureListとParameterGroupListの要素数が合いません");
                continue;
            }

            foreach (var (group, tile) in groups.Zip(area.SquareList))
                group.Setup(tile);
        }
    }

    private void PutAway(SlideWindowController windows)
    {
        if (!windows.IsShow)
            return;
        var (type, step) = (windows.CurrentType, BattleManager.Instance!.CurrentStep);
        windows.HideWindow();
        bringBackWindows += () =>
        {
            if (BattleManager.Instance?.CurrentStep == step)
                windows.ShowWindow(type);
        };
    }

    protected override void onUpdate()
    {
        var pointer = Stage.Current.Service<PointerSystem>();
        var isTouched = (pointer.WasPressed || pointer.WasReleased) && !pointer.IsSecondHalf && Stage.Current.Clock.FrameCount != openedFrame;
        if (isTouched)
            Close();
    }

    public void Close()
    {
        if (!InstructionManager.IsTutorialUICondition(InstructionType.BattleUIAllParameterHide))
            return;
        Hide(true);
        bringBackWindows?.Invoke();
        bringBackWindows = null;
        InstructionManager.DispatchEvent(new InstructionUIButtonEvent(InstructionPointType.BattleUIAllParameterHide));
    }
}
