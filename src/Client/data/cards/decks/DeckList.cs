using Engine;
using Game.Cards;

/// <summary>The player's decks by their places, which the server numbers from 1 and the game from 0.</summary>
public sealed class DeckList
{
    private const int DefaultNum = 10;

    private Deck?[] decks = [];
    private int imports;

    /// <summary>The place that the player has chosen last, be it in an earlier run.</summary>
    public int ActiveDeckIndex => IsPlace(GameDatabase.Player.ActiveDeckIndex) ? GameDatabase.Player.ActiveDeckIndex : 0;

    public int ActiveDeckNumber => ActiveDeckIndex + 1;

    public Deck? ActiveDeck => GetDeck(ActiveDeckIndex);

    /// <summary>
    /// The place that a battle begins with: the active one, unless the player has only looked into a place whose deck cannot fight. Then it is that of their
    /// last battle, or else the first that can.
    /// </summary>
    public int BattleDeckIndex => Enumerable.Range(0, Count)
        .Where(index => decks[index] is { IsBattleReady: true })
        .OrderBy(index => index == ActiveDeckIndex ? 0 : index == GameDatabase.Player.BattleDeckIndex ? 1 : 2)
        .FirstOrDefault(ActiveDeckIndex);

    public int Count => decks.Length;

    /// <summary>How many places the player has opened.</summary>
    public int MaxNum { get; private set; }

    /// <summary>How many places a player can open at most.</summary>
    public int GameLimit { get; private set; }

    /// <summary>Whether the list is about to change: a deck is on its way to the server, or those that have come from there are still being made.</summary>
    public bool IsImporting => imports > 0;

    /// <summary>Says that the list is about to change, until as many calls of <see cref="EndImport"/>.</summary>
    public void BeginImport() => imports++;

    public void EndImport() => imports--;

    /// <summary>Makes a number of empty places; below 1 it means ten.</summary>
    public void Initialize(int num)
    {
        MaxNum = num < 1 ? DefaultNum : num;
        decks = new Deck?[MaxNum];
    }

    /// <summary>The deck of a place, a new one if there is none yet; null when there is no such place.</summary>
    public Deck? GetDeck(int index)
    {
        if (IsPlace(index))
            return decks[index] ??= new Deck();
        Log.Error("[DeckList]: Deck index is invalid");
        return null;
    }

    public Deck? GetDeckByDeckNumber(int deckNumber) => GetDeck(deckNumber - 1);

    public void SetActiveIndex(int index) => GameDatabase.Player.SetActiveDeckIndex(index);

    /// <summary>Leaves the places as they are; <see cref="AddDeckSlot"/> makes them as many.</summary>
    public void SetMaxDeckNum(int value) => MaxNum = value;

    public void SetGameDeckLimit(int value) => GameLimit = value;

    /// <param name="number">The place, from 1.</param>
    /// <param name="deck">What it holds from now on.</param>
    public void Override(int number, Deck deck)
    {
        if (IsPlace(number - 1))
            decks[number - 1] = deck;
        else
            Log.Error("[DeckList]: Deck Number is invalid!");
    }

    /// <summary>How many copies of a card the player must keep for their decks.</summary>
    public int MaxCardCountInAllDeck(int masterId) => decks.Max(deck => (int?)deck?.GetCardCount(masterId)) ?? 0;

    /// <summary>How many copies of a shield the player must keep for their decks.</summary>
    public int MaxShieldCountInAllDeck(int masterId) => decks.Max(deck => (int?)deck?.GetShieldCount(masterId)) ?? 0;

    /// <summary>Puts a new deck into every place.</summary>
    public void ClearAll() => decks = [.. decks.Select(_ => new Deck())];

    /// <summary>Opens more places; 0 makes as many as <see cref="MaxNum"/> says.</summary>
    public void AddDeckSlot(int num)
    {
        var oldCount = decks.Length;
        MaxNum += num;
        Array.Resize(ref decks, num == 0 ? MaxNum : oldCount + num);
        for (var i = oldCount; i < decks.Length; i++)
            decks[i] = new Deck();
    }

    private bool IsPlace(int index) => index >= 0 && index < decks.Length;
}
