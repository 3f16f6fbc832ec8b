/*
 * Each click handler opens one overlay through the class that manages it, so the page itself holds
 * nothing but the engine object, made before the transition manager is initialized and destroyed
 * with the page. The loading screen and the mask both go by the same number of seconds: one waits
 * for a load that only counts time, the other for a delayed call.
 */
using Brannock.Notification;
using Brannock.Transitions;
using Brannock.Utility;
using Brannock.WebviewManagement;
using Engine;

namespace Brannock.Gallery;

/// <summary>Opens what lies over all screens: the loading screen, a web page, the mask and a notice.</summary>
public class OverlaysPage : GalleryPage
{
    private const float Seconds = 2;

    private const string WebPage = """
        <title>星折り通信</title>
        <h1>夜明けの竜、帰る</h1>
        <p>長い旅のすえ、夜明けの竜が都の空にもどってきました。うろこには、聞いたことのない歌が折りこまれています。</p>
        <h2>今週のできごと</h2>
        <ul><li>新しいパックがならびました</li><li>ギルドの広間に灯がともりました</li></ul>
        <p><a href="https://example.org/">くわしく読む</a></p>
        """;

    private SceneObject engine;

    protected override void OnCreated()
    {
        engine = BareEngine.Make();
        TransitionManager.Instance!.Initialize();
    }

    protected override void OnDestroyed() => engine.Destroy();

    private void OnClickLoading()
    {
        var load = new TimedLoad(Stage.Current.Clock);
        var progress = new LoadingProgress();
        progress.SetDownloads([load]);
        // The same load serves twice: its progress is displayed, and its end is what the
        // transition waits for.
        TransitionManager.Instance!.CreateLoadingScreenTransition(new TransitionSettings().DisplayProgress(progress).WaitForLoading(load));
    }

    private void OnClickWebPage() => WebViewManager.Instance!.GetComponentBelow<WebViewController>(true)!.LoadHTMLString(WebPage);

    private void OnClickMask()
    {
        var held = UIManager.ShowScreenMask(SceneObject);
        // Hiding takes the very lock that showing gave back, so the delayed call captures it.
        UIManager.Instance!.WaitForSeconds(Seconds, () => UIManager.HideScreenMask(held));
    }

    private void OnClickNotice() => NotificationUtil.LocalPush("ギルドからの手紙", "広間で仲間が待っています。", 1, 0);

    /// <summary>Loads nothing, for as long as the page says.</summary>
    private sealed class TimedLoad(Clock clock) : ILoadableProgress
    {
        /// <summary>
        /// Taken when the load is made, so each click counts from zero again.
        /// </summary>
        private readonly double start = clock.Time;

        public bool IsDone => Progress >= 1;

        /// <summary>
        /// Capped at 1, the value that IsDone tests: with 2 seconds to go, it is 0.5 after one
        /// second and stays 1 from the second on.
        /// </summary>
        public float Progress => (float)Math.Min(1, (clock.Time - start) / Seconds);
    }
}
