/*
 * Previews a bulk recycling without changing any holdings. StartLoading requests the bookmarks and
 * builds the display only in the callback, because updateData leaves out bookmarked cards.
 * updateData collects the surplus of each remaining card in a RecycleData, and UpdateDisplay
 * writes its sums per rarity, its totals and the player's present balances.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Cards;
using Game.Const;
using Game.Shop;

/// <summary>Shows what the surplus of all cards, or of all shields, would bring, as "type" says. It answers Yes or None; its opener recycles.</summary>
public sealed class BulkRecycleDialog : ShopDialog
{
    [Fill]
    private RecycleOutputComponent LR, SR, R, HN, N;

    [Fill]
    private Label CrystalIncreaseText, CrystalCurrentText, MedalIncreaseText, MedalCurrentText;

    [Fill]
    private ButtonBase YesButton, CloseButton, Background;

    public override void StartLoading(ScreenData screenData)
    {
        OnClick(() => DialogClose(DialogResult.Yes, null), YesButton);
        OnClick(Cancel, CloseButton, Background);
        BookmarkUtil.bookmarkRequest(Show, Cancel);

        void Show()
        {
            // The dialog may have been closed while the request was running; its labels must not
            // be touched then.
            if (!this.Exists())
                return;
            UpdateDisplay(updateData(screenData.GetValue<CardBasicType>("type")));
            FinishLoading();
        }
    }

    /// <summary>
    /// Answers None explicitly, so that the opener can tell a refusal from the Yes of YesButton.
    /// </summary>
    protected override void Cancel() => DialogClose(DialogResult.None, null);

    private static RecycleData updateData(CardBasicType type)
    {
        var owned = GameDatabase.UserCard;
        // Bookmarked cards are kept out of the sums. Shields are checked by their own id and their
        // own bookmark list.
        var unmarked = type == CardBasicType.Card
            ? GameUtility.GetUserCardData().Where(card => !owned.IsCardBookmark(card.MasterId))
            : GameUtility.GetUserShieldData().Where(shield => !owned.IsShieldBookmark(shield.MasterShieldId));
        var data = new RecycleData();
        // Holograms and cards that cannot be recycled are left out. Of the rest, only copies
        // beyond the deck limit count: with a limit of 3, 5 owned copies add 2, while 2 owned
        // copies add 0 rather than -1.
        foreach (var card in unmarked.Where(card => card.Recyclable && card.CardEffect != CardEffect.Hologram))
            data.Add(card, Math.Max(0, CardPortrait.CountIn(owned, card) - DeckConst.DeckCardLimit));
        return data;
    }

    private void UpdateDisplay(RecycleData data)
    {
        LR.Show(data.LR);
        SR.Show(data.SR);
        R.Show(data.R);
        HN.Show(data.HN);
        N.Show(data.N);
        CrystalIncreaseText.Text = ShopText.Number(data.TotalCrystal);
        CrystalCurrentText.Text = ShopText.Number(GameDatabase.Player.FreeCrystal);
        MedalIncreaseText.Text = ShopText.Number(data.TotalMedal);
        MedalCurrentText.Text = ShopText.Number(GameDatabase.Player.Medals);
        // With no surplus in the five rows there is nothing to confirm, so Yes is disabled.
        YesButton.ToggleInteractable(data.TotalNum > 0);
    }

    /// <summary>The row of one rarity.</summary>
    public sealed class RecycleOutputComponent : Component
    {
        [Fill]
        private Label NumText, CrystalText;

        internal void Show(RecycleOutputData sums)
        {
            NumText.Text = Localization.Format("Recycle/Recycle14", sums.Num);
            CrystalText.Text = ShopText.Number(sums.Crystal);
        }
    }

    internal sealed record RecycleOutputData(CardRarity rarity, int Num, int Crystal, int Medal);

    /// <summary>EX has no row: it counts for the totals of crystals and medals alone.</summary>
    private sealed class RecycleData
    {
        /// <summary>
        /// One entry per card, not per rarity; Sum groups them when a row is read. Entries of 0
        /// copies are kept and add nothing.
        /// </summary>
        private readonly List<RecycleOutputData> entries = [];

        public RecycleOutputData LR => Sum(CardRarity.LR);

        public RecycleOutputData SR => Sum(CardRarity.SR);

        public RecycleOutputData R => Sum(CardRarity.R);

        public RecycleOutputData HN => Sum(CardRarity.HN);

        public RecycleOutputData N => Sum(CardRarity.N);

        /// <summary>
        /// Adds up the five rows, whereas the crystal and medal totals run over all entries.
        /// </summary>
        public int TotalNum => LR.Num + SR.Num + R.Num + HN.Num + N.Num;

        public int TotalCrystal => entries.Sum(entry => entry.Crystal);

        public int TotalMedal => entries.Sum(entry => entry.Medal);

        /// <summary>
        /// Values are stored for all the copies together: 2 copies at 50 crystals are entered as
        /// 100. A card without a crystal or medal value counts as 0 for it.
        /// </summary>
        public void Add(UICardData card, int copies) =>
            entries.Add(new(card.Rarity, copies, copies * card.RecycleCrystal.GetValueOrDefault(), copies * card.RecyclePoints.GetValueOrDefault()));

        private RecycleOutputData Sum(CardRarity rarity)
        {
            // Runs anew at each read of a row, so the sums follow later calls of Add. A rarity
            // without entries gives zeros.
            var row = entries.FindAll(entry => entry.rarity == rarity);
            return new(rarity, row.Sum(entry => entry.Num), row.Sum(entry => entry.Crystal), row.Sum(entry => entry.Medal));
        }
    }
}
