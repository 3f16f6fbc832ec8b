using Engine;
using Game.Instruction;

namespace Game.Battle;

/// <summary>Runs a choice among the tiles that a step has registered: the targets of a skill, or the units to revive.</summary>
public sealed class TileSelectController : Component
{
    private readonly List<SquareTile> selectedTileList = [];
    private readonly List<SquareTile> selectRegisterTileList = [];
    private int selectLimit;
    private int selectMin;
    private Action<SquareTile, bool>? selectEvent;
    private Func<SquareTile, bool>? customCheckEvent;

    public TileSelectType SelectType { get; private set; }

    /// <summary>Whether chosen tiles are marked.</summary>
    public bool IsShowSelectObject { get; private set; } = true;

    /// <summary>Whether no more can be chosen.</summary>
    public bool IsLimit => selectedTileList.Count >= selectLimit;

    /// <summary>Whether enough are chosen.</summary>
    public bool IsSelected => selectedTileList.Count >= selectMin;

    /// <summary>Whether a tile that is not chosen could be.</summary>
    public bool HasOffer => !IsLimit && selectRegisterTileList.Exists(tile => tile.SelectState.Value == TileSelectState.Actived);

    /// <summary>Where only one can be chosen, another one takes its place.</summary>
    private bool IsOpen => !IsLimit || selectLimit == 1;

    public void Setup(TileSelectType selectType, int limit, int min, bool isShowActiveObject)
    {
        Clear();
        (SelectType, selectLimit, selectMin, IsShowSelectObject) = (selectType, limit, min, isShowActiveObject);
        customCheckEvent = null;
    }

    public void RegisterActiveTile(int userId, SquareTile tile)
    {
        tile.ChangeSelectState(TileSelectState.Actived);
        selectRegisterTileList.Add(tile);
    }

    public void RegisterActiveTile(int playerId, int fieldIndex)
    {
        if (BattleManager.Instance!.BattleArea.GetPlayerArea(playerId)?.GetSquare(fieldIndex) is { } tile)
            RegisterActiveTile(playerId, tile);
    }

    /// <summary>Takes a tile's index, whatever the name says.</summary>
    public void RegisterActiveUnitByCardIndex(int playerId, int fieldIndex) => RegisterActiveTile(playerId, fieldIndex);

    /// <param name="callback">Hears of each tile that is chosen (true) or taken back (false).</param>
    public void SelectEventListener(Action<SquareTile, bool>? callback) => selectEvent = callback;

    /// <param name="callback">Says after each change which tiles can still be chosen. <see cref="Setup"/> forgets it.</param>
    public void SetCustomCheckEventListener(Func<SquareTile, bool>? callback) => customCheckEvent = callback;

    public bool CanSelect(SquareTile tile) =>
        IsOpen && tile.SelectState.Value is TileSelectState.Actived or TileSelectState.LimitDisbaled && TutorialAllows(tile);

    public bool SelectTile(SquareTile tile, Action? selectCallback)
    {
        if (!CanSelect(tile) || (IsLimit && !CancelTile(selectedTileList[0], null)))
            return false;
        tile.ChangeSelectState(TileSelectState.Selected);
        selectedTileList.Add(tile);
        var point = SelectType == TileSelectType.Revive ? InstructionPointType.BattleUIRevivalUnitSelect : InstructionPointType.BattleUITargetUnitSelect;
        InstructionManager.DispatchEvent(new InstructionBattleTileEvent(point, tile.Index, InstructionManager.GetBattleSide(tile.PlayerId)));
        Report(tile, true, selectCallback);
        return true;
    }

    public bool CanCancelTile(SquareTile tile) => tile.SelectState.Value == TileSelectState.Selected && TutorialAllows(tile);

    public bool CancelTile(SquareTile tile, Action? cancelCallback)
    {
        if (!CanCancelTile(tile))
            return false;
        tile.ChangeSelectState(TileSelectState.Actived);
        selectedTileList.Remove(tile);
        Report(tile, false, cancelCallback);
        return true;
    }

    /// <summary>Ends the choice and answers its tiles in the order chosen; null, and it goes on, while there are too few.</summary>
    public SquareTile[]? CommitUnitSelect()
    {
        if (!IsSelected)
        {
            Log.Warning("指定されたユニットの数、選択されていません");
            return null;
        }

        var chosen = selectedTileList.ToArray();
        Clear();
        return chosen;
    }

    /// <summary>Chooses at random until there are enough, or none is left.</summary>
    public void AutoRandomSelect()
    {
        foreach (var tile in selectRegisterTileList.Shuffle().ToArray())
        {
            if (!IsSelected && tile.SelectState.Value == TileSelectState.Actived)
                SelectTile(tile, null);
        }
    }

    private void Clear()
    {
        foreach (var tile in selectRegisterTileList)
            tile.ChangeSelectState(TileSelectState.None);
        SelectType = TileSelectType.None;
        selectedTileList.Clear();
        selectRegisterTileList.Clear();
    }

    private void Report(SquareTile tile, bool isChosen, Action? callback)
    {
        callback?.Invoke();
        selectEvent?.Invoke(tile, isChosen);
        foreach (var other in selectRegisterTileList.Where(other => other.SelectState.Value is TileSelectState.Actived or TileSelectState.LimitDisbaled))
        {
            other.ChangeSelectState(customCheckEvent?.Invoke(other) == false ? TileSelectState.LimitDisbaled : TileSelectState.Actived);
            other.ShowOffer(IsOpen);
        }
    }

    private bool TutorialAllows(SquareTile tile) => SelectType switch
    {
        TileSelectType.SkillTarget => InstructionManager.IsTutorialUICondition(
            InstructionType.BattleUITargetUnitSelect, [tile.Index, InstructionManager.GetBattleSideByFloat(tile.PlayerId)]),
        TileSelectType.Revive => InstructionManager.IsTutorialUICondition(InstructionType.BattleUIRevivalUnitSelect, [tile.Index]),
        _ => true,
    };
}
