using System.Numerics;
using Engine;
using R3;

namespace Game.Battle;

/// <summary>One tile of the field, with the unit that stands on it.</summary>
public sealed class SquareTile : Component
{
    /// <summary>The tag of what takes a tile's touches; it stands within the tile.</summary>
    public const string TouchTag = "Tile";

    private readonly ObservableValue<TileSelectState> selectState = new(TileSelectState.None);
    private IBattlePlayer player;

    /// <summary>From 1 to 9: the field position in the server's messages.</summary>
    [Fill]
    public int Index { get; set; }

    /// <summary>Shows that the tile is chosen.</summary>
    [Fill]
    public SceneObject SelectObject { get; set; }

    /// <summary>Shows that the tile can be chosen.</summary>
    [Fill]
    public SceneObject ActiveObject { get; set; }

    [Fill]
    public TargetSquareBox TargetBox { get; set; }

    public IUnit? Unit { get; set; }

    public bool Empty => Unit is null;

    public bool HasLivingUnit => Unit?.IsDead() == false;

    public int PlayerId => player.PlayerBattleId;

    public bool IsSelf { get; private set; }

    public ReadOnlyValue<TileSelectState> SelectState => selectState;

    /// <summary>Where a unit stands on it.</summary>
    public Vector3 UnitPosition => Transform.Position + GetComponentAbove<BattleArea>()!.UnitTileOffset;

    /// <summary>The tile that a touched object stands for, if any.</summary>
    public static SquareTile? Of(SceneObject touched) => touched.Tag == TouchTag ? touched.GetComponentAbove<SquareTile>() : null;

    public void Initialize(IBattlePlayer owner, bool isSelf)
    {
        player = owner;
        IsSelf = isSelf;
    }

    /// <summary>Empties the tile and gives its unit back to the pool.</summary>
    public void RemoveUnit()
    {
        Unit?.Remove();
        SetEmpty();
    }

    /// <summary>Forgets the unit, which lives on elsewhere.</summary>
    public void SetEmpty() => Unit = null;

    public void ChangeSelectState(TileSelectState state) => selectState.Value = state;

    /// <summary>Takes the mark of a tile that can be chosen away while no more can be, and brings it back.</summary>
    public void ShowOffer(bool isOpen) => ActiveObject.SetActive(isOpen && selectState.Value == TileSelectState.Actived);

    public void SetUnitPosition() => Unit?.SetPosition(UnitPosition);

    protected override void OnCreated() => selectState.Subscribe(ShowSelectState).AddTo(this);

    private void ShowSelectState(TileSelectState state)
    {
        ActiveObject.SetActive(state == TileSelectState.Actived);
        SelectObject.SetActive(state == TileSelectState.Selected && BattleUI.Instance!.TileSelectController.IsShowSelectObject);
        Unit?.OnTileSelect(state);
    }
}
