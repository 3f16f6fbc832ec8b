/*
 * Plays a login bonus as one timed sequence. StartLoading stores the data, and OnStarted launches
 * doAnimation, which loads the pictures and builds a cell per day before the window fades in. Mark
 * then moves a marker onto today's cell, ShowDetail holds the sequence while the reward dialog is
 * open, and tomorrow's cell follows. The cells in loginBonusItems are in day order, which Mark
 * relies on to find them.
 */
using System.Collections;
using System.Numerics;
using Brannock.ScreenManagement;
using Brannock.Utility;
using Engine;

/// <summary>The days of a login bonus: today's is stamped and shown, then tomorrow's is pointed at.</summary>
public sealed class LoginBonusDialog : GreetingDialog
{
    /// <summary>More days leave no room for the line about tomorrow.</summary>
    private const int _MAX_DAYS = 30;

    /// <summary>
    /// Up to 12 days keep the layout's own cell size; from 13 on the small one is used.
    /// </summary>
    private const int MostLargeCells = 12;
    private const double Pause = 0.5;

    private readonly List<UILoginBonusItem> loginBonusItems = [];

    [Fill] private UILoginBonusItem UILoginBonusItem;
    [Fill] private GridGroup LoginBonusItemLayout;
    [Fill] private Vector2 smallCellSize;
    [Fill] private ServerPicture BackgroundImage;
    [Fill] private ServerPicture BackgroundFrameImage;
    [Fill] private Animator MainAnimation;
    [Fill] private Animator StampAnimation;
    [Fill] private Animator NextAnimation;
    [Fill] private Animator TouchAnimation;
    [Fill] private Label NameText;
    [Fill] private Label NextItemText;
    private LoginBonusData loginBonusData = new(new());

    public override void StartLoading(ScreenData screenData)
    {
        loginBonusData = screenData.GetValue<LoginBonusData>("loginBonusData") ?? loginBonusData;
        NameText.Text = loginBonusData.Name ?? "";
        FinishLoading();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        StartTask(doAnimation());
    }

    private static WaitForAnimationByTag EndOf(Animator animator) => new(animator, "IsEnd", 0, 0);

    private IEnumerator doAnimation()
    {
        // All three run side by side, and nothing moves until each has ended, so the cells exist
        // before Mark looks for them.
        yield return Wait.All(
            StartTask(BackgroundImage.Load(loginBonusData.EffectURL)),
            StartTask(BackgroundFrameImage.Load(loginBonusData.EffectFrameURL)),
            StartTask(setupLoginBonusElements()));
        MainAnimation.SetFlag("MainWindowFadeIn", true);
        yield return EndOf(MainAnimation);

        yield return Mark(loginBonusData.ReceiveDay, StampAnimation);
        yield return Wait.Seconds(Pause);
        yield return ShowDetail(loginBonusData.TodayRewards);
        // From here GreetingDialog lets a touch or the back key close the dialog, even while
        // tomorrow's marker is still playing.
        TouchButton.SetActive(true);

        var tomorrow = loginBonusData.ReceiveDay + 1;
        yield return Mark(tomorrow, NextAnimation);
        // On day 7 of 7 tomorrow is 8, so the line stays away, and Mark has found no cell either.
        if (tomorrow <= loginBonusData.TotalDays && loginBonusData.TotalDays <= _MAX_DAYS && loginBonusData.NextRewards is [var next, ..])
        {
            NextItemText.Text = Localization.Get("Login/LoginBonus4") + next.ToHeadline();
            NextItemText.SceneObject.Parent!.SetActive(true);
            yield return Wait.Seconds(Pause);
        }

        TouchAnimation.SceneObject.SetActive(true);
    }

    private IEnumerator setupLoginBonusElements()
    {
        if (loginBonusData.TotalDays > MostLargeCells)
            LoginBonusItemLayout.CellSize = smallCellSize;
        var loaded = 0;
        for (var day = 1; day <= loginBonusData.TotalDays; day++)
        {
            var cell = GameUtility.MakeClone(UILoginBonusItem, LoginBonusItemLayout.Transform)!;
            cell.SetDay(day);
            cell.SetRewards(loginBonusData.GetRewards(day));
            // Earlier days are stamped at once; today's cell is left to the stamp animation.
            if (day < loginBonusData.ReceiveDay)
                cell.SetStamp();
            // A day without a reward calls back immediately, others when their icon does; counting
            // covers both, so the wait below ends in any order.
            cell.LoadSprite(() => loaded++);
            loginBonusItems.Add(cell);
        }

        yield return Wait.Until(() => loaded == loginBonusItems.Count);
    }

    /// <summary>Plays a marker on the cell of a day, if there is such a day.</summary>
    private IEnumerator Mark(int day, Animator marker)
    {
        // Days count from 1 and the list from 0. Day 0 or a day past the end yields null and plays
        // nothing.
        if (loginBonusItems.ElementAtOrDefault(day - 1) is not { } cell)
            yield break;
        marker.SceneObject.SetParent(cell.SceneObject);
        marker.SceneObject.SetActive(true);
        yield return EndOf(marker);
    }

    private IEnumerator ShowDetail(List<LoginBonusItem> rewards)
    {
        if (rewards.Count == 0)
            yield break;
        var data = ScreenData.Of(("rewards", rewards));
        var dialog = ScreenManager.DisplayDialog("LoginBonusItemDetailDialog", data, ScreenOption.OnScreen);
        // The sequence goes on only once the player has closed the reward dialog.
        yield return Wait.While(() => dialog.Exists());
    }
}
