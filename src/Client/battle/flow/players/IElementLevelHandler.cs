using Engine;
using Game.Cards;

namespace Game.Battle;

/// <summary>A player's level in one element.</summary>
public interface IElementLevelHandler
{
    Element Element { get; }

    /// <summary>What the server has said, and what the player has committed since.</summary>
    ReadOnlyValue<int> CurrentPoints { get; }

    /// <summary>Points of this placing that can still be taken back.</summary>
    ReadOnlyValue<int> AddedPoints { get; }

    int TotalPoints { get; }

    /// <summary>The element's number and its current points.</summary>
    int[] AsKeyValue();

    void UpdateCurrentPoint(int value);
}
