using Game.Cards;

namespace Game.Battle;

/// <summary>An element level to which the player adds points while placing.</summary>
public sealed class ElementLevelHandler : NetworkElementLevelHandler
{
    public const int MaxLevel = 9;

    public ElementLevelHandler(Element element, int value)
        : base(element)
    {
        UpdateCurrentPoint(value);
    }

    public void AddPoints(int points) => Added.Value += points;

    public void Reset() => Added.Value = 0;

    public void CommitAddedPoints()
    {
        UpdateCurrentPoint(TotalPoints);
        Reset();
    }
}
