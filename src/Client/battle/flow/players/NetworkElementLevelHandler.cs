/*
 * Keeps an element level as two observable numbers, current and added points, and reports their
 * sum as the total. Nothing here writes the added points; ElementLevelHandler does so through the
 * protected property.
 */
using Engine;
using Game.Cards;

namespace Game.Battle;

/// <summary>An element level that only the server changes.</summary>
public class NetworkElementLevelHandler(Element element) : IElementLevelHandler
{
    public Element Element => element;

    public ReadOnlyValue<int> CurrentPoints => Current;

    public ReadOnlyValue<int> AddedPoints => Added;

    public int TotalPoints => Current.Value + Added.Value;

    protected ObservableValue<int> Current { get; } = new(0);

    protected ObservableValue<int> Added { get; } = new(0);

    public int[] AsKeyValue() => [(int)element, Current.Value];

    public void UpdateCurrentPoint(int value) => Current.Value = value;
}
