/*
 * Setup opens the display, hides the card windows and gives each tile's ParameterGroup its tile.
 * onUpdate then watches for a press or release and calls Close, which brings the card windows
 * back. A tutorial condition can refuse the closing.
 */
using Brannock.UI;
using Engine;
using Game.Instruction;

namespace Game.Battle;

/// <summary>Lays all values of every unit over the field, until the next touch. Card windows make room for them meanwhile.</summary>
public sealed class AllParameterDisplay : UIBase
{
    /// <summary>The click that opens it must not close it.</summary>
    private long openedFrame;

    private static SceneObject CardWindows => BattleUI.Instance!.GetLayer(BattleLayerLevelName.CardWindow).SceneObject;

    public void Setup()
    {
        Show(true);
        openedFrame = Stage.Current.Clock.FrameCount;
        CardWindows.SetActive(false);
        foreach (var area in BattleManager.Instance!.BattleArea.PlayerAreaList)
        {
            var groups = area.ParameterGroupList;
            // Zip would silently drop the surplus and leave tiles without values, so unequal
            // counts are logged and that side is skipped; the other side is still laid out.
            if (groups.Count != area.SquareList.Count)
            {
                GameLog.ErrorOutput("SqureListとParameterGroupListの要素数が合いません");
                continue;
            }

            // Empty tiles are passed too, since Setup hides their group.
            foreach (var (group, tile) in groups.Zip(area.SquareList))
                group.Setup(tile);
        }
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
        // On refusal the display stays open and the card windows stay hidden, and a later touch
        // tries again.
        if (!InstructionManager.IsTutorialUICondition(InstructionType.BattleUIAllParameterHide))
            return;
        Hide(true);
        CardWindows.SetActive(true);
        InstructionManager.DispatchEvent(new InstructionUIButtonEvent(InstructionPointType.BattleUIAllParameterHide));
    }
}
