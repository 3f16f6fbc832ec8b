using System.Collections;
using Brannock.Utility;
using Engine;
using Game.Master;
using Game.Skills;
using Requests;

namespace Game.Cards;

/// <summary>Makes the cards, shields and decks of the whole game. Each call makes new ones, so who needs them keeps them.</summary>
public class CardManager : Component
{
    private static readonly SoleInstance<CardManager> instance = new("[CardManager]: Multiple instances detected!");

    [Fill]
    public SkillManager SkillManager;

    private MasterDataSource<MasterCardData>? cardDataSource;
    private MasterDataSource<MasterShielData>? shieldDataSource;

    public static CardManager? Instance => instance.Current;

    private MasterDataSource<MasterCardData>? CardSource => cardDataSource ??= MasterDataManager.CardSources.Latest;

    private MasterDataSource<MasterShielData>? ShieldSource => shieldDataSource ??= MasterDataManager.ShieldSources.Latest;

    /// <summary>Takes cards and shields from other tables than the newest.</summary>
    public void SetDataSource(MasterDataSource<MasterCardData>? cardDataSource, MasterDataSource<MasterShielData>? shieldDataSource)
    {
        this.cardDataSource = cardDataSource;
        this.shieldDataSource = shieldDataSource;
    }

    /// <summary>The card of an id, or null.</summary>
    public ICard? CreateMasterCard(int masterId) => CardSource?.GetById(masterId) is { } card ? Create(card, null) : null;

    /// <summary>The shield of an id, or null.</summary>
    public IShield? CreateMasterShield(int shieldId) => ShieldSource?.GetById(shieldId) is { } shield ? Create(shield, null) : null;

    /// <summary>All cards that there are.</summary>
    public List<ICard> GetCardMasterData() => [.. (CardSource?.All ?? []).Select(card => Create(card, null))];

    /// <summary>All shields that there are.</summary>
    public List<IShield> GetShieldMasterData() => [.. (ShieldSource?.All ?? []).Select(shield => Create(shield, null))];

    /// <summary>The master ids of a card's printings.</summary>
    public IEnumerable<int> GetCardPrintings(int baseId) => (CardSource?.All ?? []).Where(card => card.BaseId == baseId).Select(card => card.Id);

    /// <summary>The master ids of a shield's printings.</summary>
    public IEnumerable<int> GetShieldPrintings(int baseId) => (ShieldSource?.All ?? []).Where(shield => shield.BaseId == baseId).Select(shield => shield.EntryId);

    /// <summary>Makes a deck of cards and shields as the tables have them, once their art is loaded.</summary>
    public void LoadCards(string playerId, int[] masterCardIds, int[] cardShieldIds, Action<Deck>? onDeckLoaded) =>
        StartTask(LoadSteps(playerId, 0, true, masterCardIds, null, cardShieldIds, null, onDeckLoaded));

    /// <summary>Makes the deck with which a player fights.</summary>
    /// <param name="openId">The player.</param>
    /// <param name="playerBattleId">The player's number within the battle.</param>
    /// <param name="preLoadSprites">Whether the deck comes only once its art is loaded.</param>
    /// <param name="cardDatas">The cards as the server tells of them.</param>
    /// <param name="shieldDatas">The shields as the server tells of them.</param>
    /// <param name="onDeckLoaded">Gets the deck in a later frame.</param>
    public void LoadPlayerDeck(string openId, int playerBattleId, bool preLoadSprites, CardRequestData[] cardDatas, ShieldData[]? shieldDatas, Action<Deck>? onDeckLoaded) =>
        StartTask(LoadSteps(
            openId,
            playerBattleId,
            preLoadSprites,
            Array.ConvertAll(cardDatas, card => card.MasterId),
            cardDatas,
            Array.ConvertAll(shieldDatas ?? [], shield => shield.MasterShieldId),
            shieldDatas,
            onDeckLoaded));

    protected override void OnCreated() => instance.TryBecome(this);

    private Card Create(MasterCardData card, CardInstanceData? data) => new(card, data, SkillManager.CreateSkillsForCard(card), true);

    private Shield Create(MasterShielData shield, ShieldInstanceData? data) =>
        new(shield, data, shield.BreakSkillId is { } id ? SkillManager.CreateSkillFromId(id, SkillCategory.Special, SkillIndexName.ShieldBreak) : null);

    private IEnumerator LoadSteps(
        string openId,
        int playerBattleId,
        bool preLoadSprites,
        int[] cardIds,
        CardRequestData[]? cardDatas,
        int[] shieldIds,
        ShieldData[]? shieldDatas,
        Action<Deck>? onDeckLoaded)
    {
        var cards = new List<ICard>();
        var shields = new List<IShield>();
        var loading = 0;
        for (var i = 0; i < cardIds.Length; i++)
        {
            if (CardSource?.GetById(cardIds[i]) is not { } master)
            {
                Log.Error($"[CardDatabase]: Could not find data for Id: {cardIds[i]}");
                continue;
            }

            var card = Create(master, cardDatas is null ? null : CardInstanceData.FromRequestData(cardDatas[i], openId));
            card.Index = i;
            cards.Add(card);
            if (preLoadSprites && CardImageManager.Instance is { } images)
            {
                loading++;
                images.LoadCardSprite(card, _ => loading--);
            }
        }

        for (var i = 0; i < shieldIds.Length; i++)
        {
            if (ShieldSource?.GetById(shieldIds[i]) is not { } master)
            {
                Log.Error($"[CardDatabase]: シルドID： {shieldIds[i]} マスタデータ見つけられません");
                continue;
            }

            var shield = Create(master, shieldDatas is null ? null : ShieldInstanceData.FromRequestData(shieldDatas[i]));
            shield.Index = i;
            shields.Add(shield);
            if (preLoadSprites && CardImageManager.Instance is { } images)
            {
                loading++;
                images.LoadShieldSprite(shield, _ => loading--);
            }
        }

        do
        {
            yield return null;
        }
        while (loading > 0);
        onDeckLoaded?.Invoke(new Deck(openId, playerBattleId, cards, shields));
    }
}
