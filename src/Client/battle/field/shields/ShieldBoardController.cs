using System.Numerics;
using Engine;
using Game.Cards;

namespace Game.Battle;

/// <summary>A player's row of shields, of which the next to be struck stands out.</summary>
public sealed class ShieldBoardController : Component
{
    private const float Spacing = 0.85f;

    [Fill] private Transform shieldParent;
    [Fill] private ShieldBoard shieldBoardPrefab;
    [Fill] private float moveDuration = 0.5f;

    /// <summary>By shield index.</summary>
    public List<ShieldBoard> ShieldList { get; } = [];

    public void Setup(IBattlePlayer player, IShield[] shields)
    {
        ShieldList.Clear();
        foreach (var shield in shields)
        {
            var board = (ShieldBoard)shieldBoardPrefab.CopyObject(shieldParent.SceneObject);
            board.SetShield(shield, player);
            ShieldList.Add(board);
        }

        UpdateCurrentShiled();
    }

    public ShieldBoard GetShield(int shieldIndex) => ShieldList[shieldIndex];

    /// <summary>No break skill is to come any more. One that would have changed nothing was never told, and its shield still waits for it.</summary>
    public void EndBreaks()
    {
        ShieldList.ForEach(board => board.EndWaitBreakEffect());
        UpdateCurrentShiled();
    }

    /// <summary>Marks the first shield that stands, or whose skill still runs.</summary>
    public void UpdateCurrentShiled()
    {
        var current = ShieldList.FindIndex(board => !board.Card.IsDead || board.IsActiveSkill);
        foreach (var (i, board) in ShieldList.Index())
        {
            board.SetCurrent(i == current);
            board.Transform.MoveLocalTo(Vector3.UnitX * (i * Spacing), moveDuration);
        }
    }
}
