/*
 * Draws a rank as icon, level number, grade logo and two gauges, and can play the change that a
 * battle made to it. Each public Setup ends in the private one, which stores the next standing and
 * the callback, resets the count of finished gauges and draws the present standing. Run then
 * starts the visible gauges. Each reports to OnGaugeFinished, and the second report either calls
 * back at once or shows the next rank after a short delay and then calls back. Call Setup before
 * each Run, since only Setup resets the count.
 */
using Engine;
using Requests;

namespace Brannock.UI;

/// <summary>
/// The sign of a player's rank: its grade, the step within it as a number, and gauges of the wins and losses that lead away from it.
/// After a battle it can <see cref="Run"/> from the old standing to the new one.
/// </summary>
public sealed class RankEmblem : UIBase
{
    /// <summary>
    /// How many reports OnGaugeFinished waits for; it must equal the number of gauges that Setup
    /// hands that callback to.
    /// </summary>
    private const int GaugeCount = 2;
    private const float RankUpSeconds = 1.5f;
    private const float RankDownSeconds = 1;
    /// <summary>
    /// Shorter than both flashes, so the rank changes while RankUpObject or RankDownObject is still
    /// showing.
    /// </summary>
    private const float SwitchDelay = 0.25f;

    [Fill]
    private Picture iconImage;

    /// <summary>One for each grade.</summary>
    [Fill]
    private List<Picture> logoImages = [];

    [Fill]
    private Picture levelNumberImage;

    /// <summary>One for each grade.</summary>
    [Fill]
    private List<Sprite> iconSprites = [];

    [Fill]
    private List<Sprite> bronzeNumberSprites = [];

    [Fill]
    private List<Sprite> silverNumberSprites = [];

    [Fill]
    private List<Sprite> goldNumberSprites = [];

    [Fill]
    private List<Sprite> platinumNumberSprites = [];

    [Fill]
    private List<Sprite> diamondNumberSprites = [];

    [Fill]
    private RankGauge winGauge;

    [Fill]
    private RankGauge loseGauge;

    [Fill]
    private SceneObject RankUpObject;

    [Fill]
    private SceneObject RankDownObject;

    /// <summary>Frames the emblem while gauges stand beside it.</summary>
    [Fill]
    private SceneObject DecorationImage;

    private Action? completeAction;
    private int completeCount;
    private RankPromotion promotion;
    private Standing next;

    /// <summary>Shows a rank without its gauges.</summary>
    public void Setup(int rankGrade, int rankLevel) => Setup((RankGrade)rankGrade, rankLevel);

    /// <inheritdoc cref="Setup(int, int)"/>
    public void Setup(RankGrade rankGrade, int rankLevel) => Setup((int)rankGrade, rankLevel, 0, 0, 0, 0);

    /// <summary>Shows a rank with gauges that stand still; one without cells is left out.</summary>
    public void Setup(int rankGrade, int rankLevel, int winCell, int winValue, int loseCell, int loseValue) =>
        Setup(new Standing((RankGrade)rankGrade, rankLevel, Tally.Still(winValue, winCell), Tally.Still(loseValue, loseCell)), RankPromotion.UNCHANGED, default, null);

    /// <summary>Shows the standing before a battle, ready to <see cref="Run"/>.</summary>
    public void Setup(BattleResultData.RankData rankData, Action? onComplete)
    {
        var change = (RankPromotion)rankData.Promotion;
        // The first entry of Detail is the standing before the battle, the second the one after
        // it. With UNCHANGED, or without a second entry, the next standing is the default one with
        // grade NONE, so the gauges run but no new rank follows.
        var after = change == RankPromotion.UNCHANGED ? null : rankData.Detail?.ElementAtOrDefault(1);
        Setup(Standing.Of(rankData.Detail?.FirstOrDefault()), change, Standing.Of(after), onComplete);
    }

    /// <inheritdoc cref="Setup(BattleResultData.RankData, Action)"/>
    public void Setup(
        RankGrade rankGrade, int rankLevel, int beforeWinValue, int currentWinValue, int winCell, int beforeLoseValue, int currentLoseValue, int loseCell,
        RankPromotion promotion, RankGrade nextGrade, int nextLevel, int nextWinValue, int nextWinCell, int nextLoseValue, int nextLoseCell, Action? onComplete)
        => Setup(
            new Standing(rankGrade, rankLevel, new Tally(beforeWinValue, currentWinValue, winCell), new Tally(beforeLoseValue, currentLoseValue, loseCell)),
            promotion,
            new Standing(nextGrade, nextLevel, Tally.Still(nextWinValue, nextWinCell), Tally.Still(nextLoseValue, nextLoseCell)),
            onComplete);

    /// <summary>Shows the player's own standing.</summary>
    public void Refresh() => Refresh(GameDatabase.Player);

    /// <summary>
    /// The requirement goes in as the number of cells, ahead of the value; the parameters are all
    /// ints, so the compiler would not notice a swap.
    /// </summary>
    public void Refresh(User user) => Setup(user.RankGrade, user.RankLevel, user.WinRequirement, user.WinCurrent, user.LoseRequirement, user.LoseCurrent);

    /// <summary>Moves the gauges, changes to the next rank if there is one, and then calls back.</summary>
    public void Run()
    {
        foreach (var gauge in (RankGauge[])[winGauge, loseGauge])
        {
            // A hidden gauge has already reported from ShowGauge; running it too would count it
            // twice. When both are hidden, Setup itself has started the ending and nothing happens
            // here.
            if (gauge.SceneObject.ActiveSelf)
                gauge.Run();
        }
    }

    private void Setup(Standing standing, RankPromotion promotion, Standing next, Action? onComplete)
    {
        RankUpObject.SetActive(false);
        RankDownObject.SetActive(false);
        // These fields must be set before the gauges are shown, because a gauge without cells
        // calls OnGaugeFinished from within ShowGauge.
        this.promotion = promotion;
        this.next = next;
        completeAction = onComplete;
        completeCount = 0;
        DecorationImage.SetActive(standing.Wins.Cells > 0 || standing.Losses.Cells > 0);
        ShowRank(standing);
        ShowGauge(winGauge, standing.Wins, OnGaugeFinished);
        ShowGauge(loseGauge, standing.Losses, OnGaugeFinished);
    }

    private void ShowRank(Standing standing)
    {
        // Grades count from 1 and the lists from 0: GOLD, 3, takes index 2. NONE gives -1, which
        // finds no icon and leaves all logos off.
        var grade = (int)standing.Grade - 1;
        ShowSprite(iconImage, iconSprites.ElementAtOrDefault(grade));
        ShowSprite(levelNumberImage, NumberSprite(standing.Grade, standing.Level));
        for (var i = 0; i < logoImages.Count; i++)
            logoImages[i].SceneObject.SetActive(i == grade);
    }

    /// <summary>A gauge without cells has finished at once.</summary>
    private void ShowGauge(RankGauge gauge, Tally tally, Action? onComplete)
    {
        gauge.SceneObject.SetActive(tally.Cells > 0);
        if (tally.Cells < 1)
        {
            onComplete?.Invoke();
            return;
        }

        // Reached only with at least one cell, as the gauge divides its height by this number.
        gauge.Setup(tally.Before, tally.Current, tally.Cells, onComplete);
    }

    private void OnGaugeFinished()
    {
        if (++completeCount < GaugeCount)
            return;
        if (next.Grade == RankGrade.NONE)
        {
            completeAction?.Invoke();
            return;
        }

        // Any other value flashes nothing, yet the rank still changes when a next grade was given.
        if (promotion == RankPromotion.PROMOTION)
            Flash(RankUpObject, RankUpSeconds);
        else if (promotion == RankPromotion.DEMOTION)
            Flash(RankDownObject, RankDownSeconds);
        Timer.After(SwitchDelay, ShowNext, this, realTime: true);
    }

    private void Flash(SceneObject display, float seconds)
    {
        display.SetActive(true);
        Timer.After(seconds, () => display.SetActive(false), this, realTime: true);
    }

    private void ShowNext()
    {
        ShowRank(next);
        completeAction?.Invoke();
        // No callback goes along here: a gauge without cells would report again and, with the
        // count already at two, start this change over and over.
        ShowGauge(winGauge, Tally.Still(next.Wins.Current, next.Wins.Cells), null);
        ShowGauge(loseGauge, Tally.Still(next.Losses.Current, next.Losses.Cells), null);
    }

    private static void ShowSprite(Picture image, Sprite? sprite)
    {
        image.Sprite = sprite;
        image.Enabled = sprite is not null;
        image.SetNativeSize();
    }

    private Sprite? NumberSprite(RankGrade grade, int level)
    {
        var sprites = grade switch
        {
            RankGrade.BRONZE => bronzeNumberSprites,
            RankGrade.SILVER => silverNumberSprites,
            RankGrade.GOLD => goldNumberSprites,
            RankGrade.PLATINUM => platinumNumberSprites,
            RankGrade.DIAMOND => diamondNumberSprites,
            _ => [],
        };
        // Levels outside the list take its nearest end: with five sprites, level 7 takes index 4
        // and level 0 takes index 0. For an empty list the inner Max keeps the upper bound at 1,
        // as Clamp throws when it lies below the lower one; the result is then null.
        return sprites.ElementAtOrDefault(Math.Clamp(level, 1, Math.Max(1, sprites.Count)) - 1);
    }

    private readonly record struct Tally(int Before, int Current, int Cells)
    {
        /// <summary>
        /// Equal Before and Current make the gauge finish at once in Run, without moving.
        /// </summary>
        public static Tally Still(int value, int cells) => new(value, value, cells);

        public static Tally? Of(RankDetailData.RankWinLoseData? data) => data is null ? null : new Tally(data.Before, data.Current, data.Requirement);
    }

    private readonly record struct Standing(RankGrade Grade, int Level, Tally Wins, Tally Losses)
    {
        /// <summary>A rank that cannot be lost comes without losses, and shows one empty cell for them.</summary>
        public static Standing Of(RankDetailData? detail) => detail?.Rank is not { } rank
            ? default
            : new Standing((RankGrade)rank.Grade, rank.Level, Tally.Of(detail.Win) ?? default, Tally.Of(detail.Loss) ?? Tally.Still(0, 1));
    }
}
