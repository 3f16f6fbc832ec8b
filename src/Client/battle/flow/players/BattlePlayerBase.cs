/*
 * Holds what is known of one player, and leaves the element levels and the question of what the
 * player may do to the subclasses. Setup fills the state from one record of the server; the
 * smaller setters then overwrite single values during the battle. SP, life and online are
 * observable, and callers get them as read-only values. Death is not stored: it is worked out from
 * the shield handler, which is attached separately through SetShieldHandler.
 */
using System.Globalization;
using Engine;
using Game.Cards;
using Requests;

namespace Game.Battle;

/// <summary>What both kinds of player mirror from the server.</summary>
public abstract class BattlePlayerBase(int playerBattleId, string playerOpenId) : IBattlePlayer
{
    private readonly ObservableValue<int> sp = new(0);
    private readonly ObservableValue<int> life = new(0);
    private readonly ObservableValue<bool> online = new(true);
    private readonly Dictionary<string, ICard> fieldPosition = [];
    private readonly Dictionary<string, int> variables = [];
    private ShieldHandler? shieldHandler;

    public int PlayerBattleId => playerBattleId;

    public string Key => playerBattleId.ToString(CultureInfo.InvariantCulture);

    public string PlayerOpenId => playerOpenId;

    public string Name => Profile.UserName?.Text ?? "";

    public abstract PlayerControl Control { get; }

    public bool IsHuman => Control == PlayerControl.HumanSelf;

    public bool IsFriendly => IsHuman;

    public bool IsNpc => playerBattleId < 0;

    /// <summary>
    /// False until a shield handler is set, because the pattern does not match null. After that the
    /// summed life decides: shields with 0 and 1 left total 1 and the player lives, 0 and 0 total 0
    /// and the player is dead.
    /// </summary>
    public bool IsDead => shieldHandler is { TotalCurrentLife: < 1 };

    public bool IsReadyForBattle { get; private set; }

    public ReadOnlyValue<int> SP => sp;

    public ReadOnlyValue<int> Life => life;

    public ReadOnlyValue<bool> Online => online;

    public Deck CurrentDeck { get; private set; } = new();

    public IReadOnlyDictionary<string, ICard> FieldPosition => fieldPosition;

    public PlayerProfileData Profile { get; private set; } = new();

    public IReadOnlyDictionary<string, int> Variables => variables;

    /// <summary>
    /// The order must follow the numbers of the enum, since the subclasses build their handlers
    /// from it and GetElement uses the number as an index.
    /// </summary>
    protected static Element[] Elements { get; } = [Element.Light, Element.Dark, Element.Fire, Element.Water];

    public void Setup(Deck deck, PlayerRequestData playerData, PlayerProfileData? profileData)
    {
        Profile = profileData ?? new PlayerProfileData();
        // SetVariables only merges, so without this the names of an earlier setup would stay.
        variables.Clear();
        SetVariables(playerData.Variables);
        AddDeck(deck);
        SetSP(playerData.SP);
        SetLife(playerData.Life);
        CreateElementLevels(playerData.ElementLevels);
        fieldPosition.Clear();
        // A missing map counts as empty. A tile with no index, or with one that the deck does not
        // know, gets no entry.
        foreach (var (tile, cardIndex) in playerData.FieldPosition ?? [])
        {
            if (cardIndex is { } index && deck.GetCardByIndex(index) is { } card)
                fieldPosition[tile] = card;
        }

        SetOnline(playerData.Online);
    }

    public void AddDeck(Deck deck) => CurrentDeck = deck;

    public void SetShieldHandler(ShieldHandler handler) => shieldHandler = handler;

    public void SetReadyForBattle(bool ready) => IsReadyForBattle = ready;

    public void SetOnline(bool value) => online.Value = value;

    /// <summary>
    /// A negative value gives SP back: taking back one element point pays -1, so 3 SP become 4.
    /// </summary>
    public void PaySP(int value) => sp.Value -= value;

    public void AddSP(int value) => sp.Value += value;

    public void SetSP(int value) => sp.Value = value;

    public void SetLife(int value) => life.Value = value;

    public void SetVariables(IReadOnlyDictionary<string, int>? variables)
    {
        if (variables is null)
            return;
        foreach (var (name, value) in variables)
            this.variables[name] = value;
    }

    public void CreateElementLevels(IReadOnlyDictionary<string, int>? elements)
    {
        foreach (var handler in GetAllElements())
        {
            // Keys are element numbers as text, such as "2". An element that the map lacks keeps
            // its level, and points added in this placing are not touched.
            if (elements?.TryGetValue($"{(int)handler.Element}", out var level) == true)
                handler.UpdateCurrentPoint(level);
        }
    }

    /// <summary>
    /// A number outside the list gives null instead of an exception.
    /// </summary>
    public IElementLevelHandler? GetElement(Element element) => GetAllElements().ElementAtOrDefault((int)element);

    public abstract IReadOnlyList<IElementLevelHandler> GetAllElements();

    public abstract bool IsIncrementElementLevel(Element element);

    public abstract bool IsDecrementElementLevel(Element element);

    public abstract bool IncrementElementLevel(Element element);

    public abstract bool DecrementElementLevel(Element element);

    public abstract void ResetElementPoints();

    public abstract void CommitAllElementLevels();

    public abstract bool CanAffordCard(ICard card, int addPlayerSp);

    public abstract bool CanRevivalCard(ICard card);
}
