using System.Numerics;
using Brannock.ScreenManagement;
using Desktop;
using Desktop.Pacing;
using Engine;
using Game.CardFilter;
using Game.Cards;
using Game.CardScroller;
using Game.CardTab;
using Server;

/// <summary>
/// The collection with 1,500 cards, without a window. Scrolling from end to end copies no cell, takes no frame longer than 16 ms and lets go of the pictures
/// that it has passed. Filtering and sorting answer within a frame, and ten times the cards take at most ten times as long. Needs the content to be built.
/// </summary>
internal static class CollectionBenchmark
{
    private const int Cards = 1500;
    private const double FrameMilliseconds = 16;

    /// <summary>In canvas units a second: as fast as a strong flick.</summary>
    private const float Speed = 6000;

    private const int Turns = 20;
    private const int Rounds = 10;

    /// <summary>Several groups have work to do, the dearest among them, and many cards are left to be sorted.</summary>
    private static readonly string[] choices =
    [
        "Element_Light", "Element_Dark", "Element_Fire", "Rarity_N", "Rarity_HN", "Rarity_R", "Rarity_SR", "Card_Own",
        "SkillEffect_Damage", "SkillEffect_HealHP", "SkillEffect_GainSP", "SkillEffect_RankUp",
    ];

    public static bool Run()
    {
        var folder = Directory.CreateTempSubdirectory("collection").FullName;
        try
        {
            LargeCatalogue.Write(Path.Combine(folder, "content"), Cards);
            using var game = new RunningGame(Path.Combine(folder, "data"), Path.Combine(folder, "content"));
            PreparedDevice.Fill(null, PreparedPlayer.Veteran, "en", () => game.Server);
            game.GoHome();
            game.Settle(120);
            ScreenManager.Main!.ChangeScreen("SearchScreen", ScreenOption.None);
            var page = game.Await<CardSearchScreen>().CardTab;
            game.Settle(120);
            return Scroll(game, page) & Filter(game, page);
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }

    private static bool Scroll(RunningGame game, CardTab page)
    {
        var view = page.GetComponentBelow<ScrollView>()!;
        var cells = page.GetComponentsBelow<UIScrollCard>(true);
        var pictures = new Dictionary<string, WeakReference>();
        // The game comes compiled ahead; here the first way down and up does that.
        Pass(Speed);
        Pass(-Speed);
        var longest = Math.Max(Pass(Speed), Pass(-Speed));
        var isSame = cells.ToHashSet().SetEquals(page.GetComponentsBelow<UIScrollCard>(true));
        var isSmooth = page.Cards.Count == Cards && isSame && longest <= FrameMilliseconds;
        Console.WriteLine($"{page.Cards.Count} cards scrolled: {(isSame ? "no" : "a")} new cell beside the {cells.Count}, the longest frame "
            + $"{longest:0.0} ms, of {FrameMilliseconds}: {Verdict(isSmooth)}");

        GC.Collect();
        var kept = pictures.Values.Count(picture => picture.IsAlive);
        var allowed = Brannock.AssetBundles.AssetPool.Instance!.GcPoolSize + cells.Count;
        var isFreed = pictures.Count > 2 * allowed && kept <= allowed;
        Console.WriteLine($"  {pictures.Count} pictures shown, {kept} still in memory, of the {allowed} that pool and cells may hold: {Verdict(isFreed)}");
        return isSmooth && isFreed;

        double Pass(float speed)
        {
            var worst = 0.0;
            while (speed > 0 ? view.VerticalPosition > 0 : view.VerticalPosition < 1)
            {
                view.Velocity = new Vector2(0, speed);
                var time = Measure(game.Step);
                worst = Math.Max(worst, time);
                foreach (var texture in cells.Select(cell => cell.CardImage.CardSprite?.Texture).OfType<Texture>())
                    pictures[texture.Name] = new WeakReference(texture);
                // Pictures are decoded beside the frames, in real time.
                Thread.Sleep(TimeSpan.FromMilliseconds(Math.Max(0, FrameMilliseconds - time)));
            }

            game.Settle(60);
            return worst;
        }
    }

    private static bool Filter(RunningGame game, CardTab page)
    {
        // The same cards as one list and as ten lists in turn: one small list again and again would lie in the processor's cache, and the large one would not.
        var catalogues = Enumerable.Range(0, 10).Select(_ => CardManager.Instance!.GetCardMasterData()).ToList();
        List<ICard> all = [.. catalogues.SelectMany(cards => cards)];
        // The two sizes take turns, so that neither has the warming up of the code or a busy moment of the machine to itself.
        var times = Enumerable.Range(0, Turns).Select(_ => (Slow: Best([all]), Quick: Best(catalogues))).ToList();
        var (slow, quick) = (times.Min(time => time.Slow), times.Min(time => time.Quick));
        var isMet = page.Cards.Count is > 0 and < Cards && quick <= FrameMilliseconds && slow <= 10 * quick;
        Console.WriteLine($"  filtered to {page.Cards.Count}, sorted and shown in a frame of {quick:0.0} ms, of {FrameMilliseconds}; "
            + $"ten times the cards {slow:0.0} ms, {slow / quick:0.0} of 10: {Verdict(isMet)}");
        return isMet;

        CardFilterDialog Open(List<ICard> cards)
        {
            ScreenManager.Main!.DisplayDialog(nameof(CardFilterDialog), ScreenData.Of(("data", cards)), ScreenOption.OnScreen,
                result => page.OnRefresh(result.GetDialogResult()!.Data!.GetValue<List<ICard>>("result")!));
            var dialog = game.Await<CardFilterDialog>();
            foreach (var toggle in dialog.GetComponentsBelow<Toggle>(true).Where(toggle => choices.Contains(toggle.Name)))
                toggle.IsOn = true;
            return dialog;
        }

        double Best(List<List<ICard>> lists) => Enumerable.Range(0, Rounds).Min(round =>
        {
            var apply = Open(lists[round % lists.Count]).ApplyButton.GetComponent<Button>()!;
            return Measure(() =>
            {
                apply.Clicked.Raise();
                game.Step();
            });
        });
    }

    /// <summary>The time that this thread has worked or was stopped by the garbage collector, without that in which other programs had the processor.</summary>
    private static double Measure(Action work)
    {
        var start = ThreadClock.Now + GC.GetTotalPauseDuration();
        work();
        return (ThreadClock.Now + GC.GetTotalPauseDuration() - start).TotalMilliseconds;
    }

    private static string Verdict(bool isMet) => isMet ? "met" : "MISSED";
}
