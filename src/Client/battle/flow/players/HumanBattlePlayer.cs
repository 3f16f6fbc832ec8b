using Game.Cards;

namespace Game.Battle;

/// <summary>The player at this device, or the one whom they watch. Keeps the choices of a placing until they are sent.</summary>
public sealed class HumanBattlePlayer(int playerBattleId, string playerOpenId) : BattlePlayerBase(playerBattleId, playerOpenId)
{
    private const int ElementPointSp = 1;

    private readonly ElementLevelHandler[] elementLevels = [.. Elements.Select(element => new ElementLevelHandler(element, 0))];
    private readonly List<ICard> reserveRevivalCardList = [];

    public override PlayerControl Control => PlayerControl.HumanSelf;

    public override IReadOnlyList<IElementLevelHandler> GetAllElements() => elementLevels;

    public override bool IsIncrementElementLevel(Element element) =>
        SP.Value >= ElementPointSp && GetElement(element) is { TotalPoints: < ElementLevelHandler.MaxLevel };

    public override bool IsDecrementElementLevel(Element element) => GetElement(element) is { AddedPoints.Value: > 0 };

    public override bool IncrementElementLevel(Element element)
    {
        if (!IsIncrementElementLevel(element))
            return false;
        BuyPoints(elementLevels[(int)element], 1);
        return true;
    }

    public override bool DecrementElementLevel(Element element)
    {
        if (!IsDecrementElementLevel(element))
            return false;
        BuyPoints(elementLevels[(int)element], -1);
        return true;
    }

    public override void ResetElementPoints()
    {
        foreach (var level in elementLevels)
            BuyPoints(level, -level.AddedPoints.Value);
    }

    public override void CommitAllElementLevels()
    {
        foreach (var level in elementLevels)
            level.CommitAddedPoints();
    }

    /// <summary>The committed levels by element number, as the server wants them.</summary>
    public Dictionary<string, int> ElementPointsDictionary() => elementLevels.ToDictionary(level => $"{(int)level.Element}", level => level.CurrentPoints.Value);

    public override bool CanAffordCard(ICard card, int addPlayerSp) => GetElement(card.Element)?.TotalPoints >= card.Level && SP.Value + addPlayerSp >= card.Level;

    /// <summary>Whether the card could be set in this placing if all element points were bought for it.</summary>
    public bool CouldSetCard(ICard card)
    {
        var sp = SP.Value + ElementPointSp * elementLevels.Sum(level => level.AddedPoints.Value);
        return !card.IsLock && sp >= card.Level + ElementPointSp * Math.Max(0, card.Level - elementLevels[(int)card.Element].CurrentPoints.Value);
    }

    public override bool CanRevivalCard(ICard card) => CurrentDeck.GetCardFromHand(card.BaseId) is not null && SP.Value >= card.RevivalSp;

    /// <summary>As <see cref="CanRevivalCard"/>, but copies that other revivals of this placing will spend do not count.</summary>
    public bool CanRevivalCardByReserve(ICard card) =>
        SP.Value >= card.RevivalSp && CurrentDeck.GetCardListByBaseId(card.BaseId).Except(reserveRevivalCardList).Any(copy => copy.Condition == CardCondition.InDeck);

    /// <summary>Sets a copy in the hand aside for a revival; false when the first one is spoken for.</summary>
    public bool AddReserveRevivalCard(int baseId)
    {
        if (CurrentDeck.GetCardFromHand(baseId) is not { } copy || reserveRevivalCardList.Contains(copy))
            return false;
        reserveRevivalCardList.Add(copy);
        return true;
    }

    public void RemoveReserveRevivalCard(int baseId)
    {
        if (reserveRevivalCardList.Find(card => card.BaseId == baseId) is { } copy)
            reserveRevivalCardList.Remove(copy);
    }

    public void ClearReserveRevivalCard() => reserveRevivalCardList.Clear();

    private void BuyPoints(ElementLevelHandler level, int points)
    {
        level.AddPoints(points);
        PaySP(points * ElementPointSp);
    }
}
