/*
 * Shows what the server wants seen, one thing after another, and sends a pending friend
 * invitation. homeAPIRequest puts each answer into the static queue and starts ShowNews, which
 * waits for a free dialog manager, takes the answers out and runs the steps that PopUpsOf has
 * built. A step is a coroutine that ends when its dialogs, videos or web pages are closed, so the
 * order of the list is the order on the screen. The invitation runs separately:
 * CallInvitedFriendRequest checks the reserved code and postInvitedFriendRequest sends it.
 */
using System.Collections;
using Brannock.AssetBundles;
using Brannock.ScreenManagement;
using Brannock.Utility;
using Brannock.WebviewManagement;
using Engine;
using Requests.Http;

/// <content>What opens by itself.</content>
public sealed partial class HomeScreen
{
    /// <summary>
    /// What the server has told and the player has not seen yet. It tells everything once, so this outlives the screen, but not a change to another account.
    /// </summary>
    private static readonly Queue<(string OpenId, HomeAPIReceiveData Record)> news = [];

    /// <summary>Plays the videos that the server wants to be seen.</summary>
    [Fill]
    private GameVideoManager videoManagerPrefab;

    /// <summary>The steps in their order; each ends when what it has shown is closed.</summary>
    private List<IEnumerator> PopUpsOf(HomeAPIReceiveData record)
    {
        // Filling the list shows nothing yet, because the body of an iterator first runs when
        // ShowNews yields it.
        var steps = new List<IEnumerator>();
        if (record.RestoredSave is { } told)
            steps.Add(ShowMessage(Localization.Get("HOME/restored_save"), told));
        if (record.IsInviteSuccess)
            steps.Add(ShowMessage(Localization.Get("FriendInvitation/FriendInvitation1"), Localization.Get("FriendInvitation/FriendInvitation5")));
        if (record.LoginBonus is { } bonuses)
            steps.Add(CallLoginBonusDialog(bonuses));
        if (record.DailyMission is { } missions)
            steps.Add(CallDailyMissionDialog(missions));
        if (record.Movie is { } movies)
            steps.Add(coPlayVideo(movies.Select(movie => movie.MovieFile)));
        // The pictures here and the web pages below are left out while IsExamination is set; the
        // other steps do not depend on it.
        if (record.LoginBang is { } pictures && !GameDatabase.IsExamination)
            steps.Add(CallLoginFullScreenDialog(pictures.Select(picture => picture.ImageUrl)));
        if (record.LoginPopUp is { } pages && !GameDatabase.IsExamination)
            steps.Add(CallLoginNoticeWebView(pages.Select(page => page.DetailUrl)));
        return steps;
    }

    /// <summary>Whoever goes on into a battle at once is not held up.</summary>
    private IEnumerator ShowNews()
    {
        // Goes on when no dialog screen is active, and also when there is no dialog manager at
        // all, since both give null.
        yield return Wait.Until(() => ScreenManager.DialogScreenManager?.ActiveScreen is null);
        // An entry leaves the queue before its steps run, so one that is cut off midway is not
        // repeated, while those still queued remain for a later ShowNews.
        while (news.TryDequeue(out var told))
        {
            var (openId, record) = told;
            // Drops an answer meant for another account instead of putting it back, so it will not
            // appear after a change back either.
            if (openId != GameDatabase.Player.OpenID)
                continue;
            var steps = PopUpsOf(record);
            foreach (var step in steps)
                yield return step;
            AppReviewManager.ShowReviewPopupIfPossible(record.StoreReviewStatus, steps.Count > 0);
        }
    }

    private IEnumerator ShowMessage(string title, string text) => ShowUntilClosed("CommonDialog", "CommonDialogData", new CommonDialogData
    {
        Type = DialogType.Yes,
        Title = title,
        Description = text,
    });

    private IEnumerator CallLoginBonusDialog(HomeAPIReceiveData.LoginBonusEntry[] bonuses)
    {
        Log.Info($"Login Bonus Num: {bonuses.Length}");
        // Shows one dialog for each bonus, the next after the last has closed; an empty array
        // shows none.
        foreach (var bonus in bonuses)
        {
            Log.Info(bonus.Name ?? "");
            yield return ShowUntilClosed("LoginBonusDialog", "loginBonusData", new LoginBonusData(bonus));
        }
    }

    private IEnumerator CallDailyMissionDialog(HomeAPIReceiveData.DailyMissionEntry[] missions)
    {
        // With no missions the step ends at once, without an empty dialog.
        if (missions.Length > 0)
            yield return ShowUntilClosed("DailyMissionDialog", "dailyMissionDatas", missions.Select(mission => new DailyMissionData(mission)).ToList(), true);
    }

    private IEnumerator coPlayVideo(IEnumerable<string?> names)
    {
        foreach (var name in names)
        {
            if (string.IsNullOrEmpty(name))
                continue;
            // The bundle is looked up by the lower-cased name with a prefix, so "Opening" needs
            // "vid_opening"; the player below still gets the name as the server wrote it.
            var bundle = "vid_" + name.ToLowerInvariant();
            // A movie whose bundle does not exist is logged and passed over, and the next one is
            // tried.
            if (!AssetBundles.Sources.BundleExists(bundle))
            {
                Log.Info($"No bundle : {bundle}");
                continue;
            }

            // Declared inside the loop, so that each video's callback sets its own flag and a late
            // one cannot end the wait for the next.
            var isOver = false;
            var video = GameUtility.MakeClone(videoManagerPrefab, SceneObject.Parent?.Transform)!;
            video.RestartBgmEnabled(true);
            video.PlayVideo(name, () => isOver = true, null);
            yield return Wait.Until(() => isOver);
        }
    }

    private IEnumerator CallLoginFullScreenDialog(IEnumerable<string?> addresses)
    {
        foreach (var address in addresses)
            yield return ShowUntilClosed("LoginFullScreenDialog", "data", new LoginFullScreenData { Url = address });
    }

    private static IEnumerator CallLoginNoticeWebView(IEnumerable<string?> addresses)
    {
        foreach (var address in addresses)
        {
            // Without a manager no page would open and nothing would set the flag, so the address
            // is passed over just like an empty one.
            if (WebViewManager.Instance is not { } pages || string.IsNullOrEmpty(address))
                continue;
            var isClosed = false;
            pages.DisplayWebpage(address, () => isClosed = true);
            yield return Wait.Until(() => isClosed);
        }
    }

    /// <summary>Shows a dialog until it has answered or is gone; the back key closes without an answer.</summary>
    /// <param name="name">The dialog.</param>
    /// <param name="key">Under which name it finds its data.</param>
    /// <param name="value">The data.</param>
    /// <param name="coversAll">Whether nothing behind it is seen.</param>
    private IEnumerator ShowUntilClosed<T>(string name, string key, T value, bool coversAll = false)
    {
        var data = ScreenData.Of((key, value));
        if (coversAll)
            MenuManager.Instance?.SetCloakActionScreenData(data);
        var isClosed = false;
        var dialog = ScreenManager.DisplayDialog(name, data, ScreenOption.OnScreen, _ => isClosed = true);
        // The second condition covers a dialog that goes away without answering, as with the back
        // key; waiting for the answer alone would hold up all later steps.
        yield return Wait.Until(() => isClosed || !dialog.Exists());
    }

    /// <summary>Sends the invitation that the player came with. Where the server cannot be reached, the next visit home tries again.</summary>
    private IEnumerator CallInvitedFriendRequest()
    {
        var player = GameDatabase.Player;
        var code = player.InvitedReserveCode;
        // Three cases end here without a request: no reserved code, an invitation already made,
        // and the player's own code. The last two also forget the reserved code, so that the next
        // visit does not check it again.
        if (string.IsNullOrEmpty(code))
        {
            Log.Info("[HomeScreen]: 友達招待コードはありません");
            yield break;
        }

        if (!string.IsNullOrEmpty(player.InvitedCode))
        {
            Log.Info("[HomeScreen]: 友達招待を既に行なっています");
            ForgetInvitation();
            yield break;
        }

        if (player.IsSelf(code))
        {
            Log.Info("[HomeScreen]: 自身は招待できません");
            ForgetInvitation();
            yield break;
        }

        var isDone = false;
        // The callback is called on success and on failure, so the wait ends in both cases;
        // whether the code is kept is decided by the sender.
        postInvitedFriendRequest(code, () => isDone = true);
        yield return Wait.Until(() => isDone);
    }

    private static void postInvitedFriendRequest(string code, Action callback)
    {
        new ApiCall(GameUrlBuilder.Friend.Invite(code)) { IsQuietOffline = true, Takes = ForgetRefused, OnFailure = callback }.Send(() =>
        {
            ConfirmDialog.ShowYesDialog(Localization.Get("FriendInvitation/FriendInvitation1"), Localization.Get("FriendInvitation/FriendInvitation8"), "OK", null);
            // Once this is set, the check in CallInvitedFriendRequest forgets any code reserved
            // later instead of sending it.
            GameDatabase.Player.SetInvitedCode(code);
            UrlSchemeManager.Instance?.RemoveUrlSchemeData(UrlSchemeKey.Invite);
            ForgetInvitation();
            callback();
        });

        static bool ForgetRefused(int result)
        {
            // A result that maps to Other drops the code, so it is not sent again; with any other
            // kind, such as a lost connection, it stays for the next visit.
            if (ApiErrorHandler.WithoutDetails(result) == HttpRequestResult.Other)
                ForgetInvitation();
            return false;
        }
    }

    /// <summary>
    /// Asks for a save together with the change, so that the cleared code is what gets stored.
    /// </summary>
    private static void ForgetInvitation()
    {
        GameDatabase.Player.SetInvitedReserveCode(null);
        GameDatabase.SaveLater();
    }
}
