/*
 * Fills the rate dialog for a card pack from a server reply that its opener passes in.
 * StartLoading wires the close buttons, builds the rows at once through DisplayGui, then asks for
 * the banner and hands over FinishLoading as its callback. DisplayGui walks the parts of the reply
 * in order: foil text and rarity rates, the normal list, then the guaranteed, featured and fixed
 * sections where the reply has them. The sections share CreateRarityRate, CreateCardRate and
 * CreateRows, which copy the row templates into the container they are given.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Cards;
using Game.Shop;
using Requests.Http;
using RateList = Requests.Http.CardPackRateListReceiveData.RateList;

/// <summary>Lists all that the "card_pack" can hold with the rates of "receiveData", the rarest first.</summary>
public sealed class ShopGachaRateListDialog : ShopDialog
{
    [Fill]
    private BannerShow Banner;

    [Fill]
    private Label FoilDescriptionText;

    [Fill]
    private ButtonBase CloseButton, Background;

    /// <summary>
    /// Titles of the optional sections. The dialog turns them on but never off, so they must start
    /// inactive in the layout to stay hidden when the reply lacks their section.
    /// </summary>
    [Fill]
    private SceneObject ConfirmTilte, FeatureTitle, FixedCardTilte;

    [Fill]
    private SceneObject RarityRateRect, NomalCardRateRect, ConfirmCardRateRect, FeatureRateRect, FeatureCardRateRect, FixedCardRateRect;

    [Fill]
    private CardRate CardRate;

    [Fill]
    private RarityRate RarityRate;

    [Fill]
    private RarityNum RarityNum;

    public override void StartLoading(ScreenData screenData)
    {
        OnClick(Cancel, CloseButton, Background);
        DisplayGui(screenData.GetValue<CardPackRateListReceiveData>("receiveData")!);
        Banner.GetBanner([screenData.GetValue<ShopTopReceiveData.CardPack>("card_pack")?.StoryBannerUrl], FinishLoading);
    }

    /// <summary>
    /// Keys are compared as text, so "5" comes before "4". A null map gives an empty sequence, so
    /// callers need no null check of their own.
    /// </summary>
    private static IEnumerable<KeyValuePair<string, T>> RarestFirst<T>(Dictionary<string, T>? map) => (map ?? []).OrderByDescending(entry => entry.Key, StringComparer.Ordinal);

    /// <summary>
    /// A key that is not a whole number is named as rarity 0.
    /// </summary>
    private static string NameOf(string rarity) => ShopText.Rarity(int.TryParse(rarity, out var number) ? number : 0);

    private static void Show(params ReadOnlySpan<SceneObject> parts)
    {
        foreach (var part in parts)
            part.SetActive(true);
    }

    private void DisplayGui(CardPackRateListReceiveData rates)
    {
        DesplayHeader(rates);
        CreateCardRate(NomalCardRateRect, RarestFirst(rates.rateList));
        // The pattern matches only a list that is not null and has at least one element; only the
        // rarity of the first is used.
        if (rates.specialGachaList is [var guarantee, ..])
            CreateConfirmCardRate(rates, guarantee.Rarity);
        if (rates.featureRateList is not null)
            CreateFeatureRate(rates);
        if (rates.fixedRateList is { } known)
            CreateFixedRate(known);
    }

    private void DesplayHeader(CardPackRateListReceiveData rates)
    {
        // Without a foil list both placeholders are filled with a rate of 0.
        FoilDescriptionText.Text = Localization.Get("Shop/shop_52")
            .Replace("__ReplaceCard__", ShopText.Rate(rates.foilList?.Card ?? 0))
            .Replace("__ReplaceShield__", ShopText.Rate(rates.foilList?.Shield ?? 0));
        CreateRarityRate(RarityRateRect, RarestFirst(rates.rarityList));
    }

    private void CreateConfirmCardRate(CardPackRateListReceiveData rates, int guaranteedRarity)
    {
        Show(ConfirmTilte, ConfirmCardRateRect);
        // Reuses the normal list, cut down to the one rarity whose key is the guaranteed number.
        // isCertain then replaces the rate of each entry with an equal share.
        CreateCardRate(ConfirmCardRateRect, RarestFirst(rates.rateList).Where(rarity => rarity.Key == ShopText.Number(guaranteedRarity)), isCertain: true);
    }

    private void CreateFeatureRate(CardPackRateListReceiveData rates)
    {
        Show(FeatureTitle, FeatureRateRect, FeatureCardRateRect);
        // Rarities with a rate of exactly 0 get no row here, unlike in the header.
        CreateRarityRate(FeatureRateRect, RarestFirst(rates.featureRarityList).Where(rarity => rarity.Value != 0));
        CreateCardRate(FeatureCardRateRect, RarestFirst(rates.featureRateList));
    }

    private void CreateFixedRate(RateList known)
    {
        Show(FixedCardTilte, FixedCardRateRect);
        // With neither element nor rate given, each card shows its own first element and each
        // entry its own rate. This section has no rarity headings.
        CreateRows(FixedCardRateRect, known, null, null);
    }

    private void CreateRarityRate(SceneObject container, IEnumerable<KeyValuePair<string, float>> rarities)
    {
        foreach (var (rarity, rate) in rarities)
            ((RarityRate)RarityRate.CopyObject(container)).Show(NameOf(rarity), ShopText.Rate(rate));
    }

    /// <param name="container">Where the rows go.</param>
    /// <param name="rarities">Each gets a heading.</param>
    /// <param name="isCertain">Whether a card of the rarity is certain, so that its entries share all the chance.</param>
    private void CreateCardRate(SceneObject container, IEnumerable<KeyValuePair<string, OrderedDictionary<string, RateList>>> rarities, bool isCertain = false)
    {
        foreach (var (rarity, elements) in rarities)
        {
            // Counts the entries of all elements of the rarity, a null array as 0: 3 cards and 1
            // shield under one element and 2 cards under another make 6. The heading shows this
            // count, and a certain rarity derives its share from it.
            var count = elements.Values.Sum(list => (list.Card?.Length ?? 0) + (list.Shield?.Length ?? 0));
            ((RarityNum)RarityNum.CopyObject(container)).SetRairtyText(NameOf(rarity), count);
            // An element key that is not a number becomes null, so that CreateRows falls back to
            // the card's own element.
            foreach (var (element, list) in elements)
                CreateRows(container, list, int.TryParse(element, out var mark) ? mark : null, isCertain ? ShopText.Share(count) : null);
        }
    }

    /// <summary>An element or rate that is given goes before the entries' own.</summary>
    private void CreateRows(SceneObject container, RateList list, int? element, string? rate)
    {
        foreach (var card in list.Card ?? [])
            CreateRow(element ?? card.element1 ?? 0, card.cardName, card.rate, () => ShopCards.Card(card.CardId));
        // Shields take the shield mark whatever element they are listed under.
        foreach (var shield in list.Shield ?? [])
            CreateRow(CardRate.ShieldMark, shield.ShieldName, shield.rate, () => ShopCards.Shield(shield.ShieldId));

        // The find function runs at the click, not while the list is built. If it returns null,
        // the click does nothing.
        void CreateRow(int mark, string name, float ownRate, Func<UICardData?> find) => ((CardRate)CardRate.CopyObject(container)).Show(mark, name, rate ?? ShopText.Rate(ownRate), () =>
        {
            if (find() is { } card)
                ShopCards.ShowDetail(ScreenManager, card);
        });
    }
}
