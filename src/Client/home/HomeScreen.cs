/*
 * Loads the home screen through a queue of commands: ask the server, start the invitation, finish
 * loading. A command that is to be followed by another calls nextCommand, so it is the server's
 * answer that carries loading on. Show spreads the answer over header, banners, badges, balloons
 * and rank, after which the answer is queued for ShowNews. A change of language or the notice
 * dialog sends the same request again; once loading is over the queue is empty, and nextCommand
 * then does nothing. FinishLoading closes the chain and may open the menu of the last battle.
 */
using Brannock.AssetBundles.Utility;
using Brannock.ScreenManagement;
using Brannock.Sound;
using Brannock.Utility;
using Engine;
using Game.Const;
using Game.DeckEdit;
using Game.Decks;
using Game.Instruction;
using Game.States;
using Requests.Http;

/// <summary>
/// Where the player comes back to: who they are, what is new, and the ways to everything else. Each time it loads it asks the server for all that it shows,
/// and then shows what the server wants them to see first, one after another.
/// </summary>
public sealed partial class HomeScreen : ScreenBase
{
    private readonly Queue<Action> commandQueue = new();

    [Fill]
    private RotationBanner RotationBanner;

    [Fill]
    private LaserBeam LaserBeam;

    [Fill]
    private GameBalloonController Balloon;

    [Fill]
    private HomeRankInfo HomeRankInfo;

    [Fill]
    private Transform backgroundRectTrans;

    [Fill]
    private Transform battleButtonsRectTrans;

    [Fill]
    private Transform leftIconButtonsRectTrans;

    [Fill]
    private Transform rightIconButtonsRectTrans;

    [Fill]
    private Transform RankinfoRectTrans;

    /// <summary>What the player comes back from, until they have been led on.</summary>
    private ScreenData? screenData;

    /// <summary>
    /// Handle of the latest banner fetch, disposed of before a new one starts and when the screen
    /// is destroyed.
    /// </summary>
    private IDisposable? bannerRequest;
    /// <summary>
    /// Null until an answer carries notices; a later answer without any leaves the old ones in
    /// place.
    /// </summary>
    private List<NoticeData>? noticeData;
    private bool hasActiveSerialCode;

    /// <summary>Loading ends once the server's answer is shown.</summary>
    public override void StartLoading(ScreenData screenData)
    {
        this.screenData = screenData;
        MorvekScenra.KillInstanceIfThereIs();
        commandQueue.Enqueue(() => homeAPIRequest(false));
        commandQueue.Enqueue(() =>
        {
            // The invitation is started but not waited for, so a slow request does not hold up the
            // end of loading.
            StartTask(CallInvitedFriendRequest());
            nextCommand();
        });
        commandQueue.Enqueue(FinishLoading);
        MenuManager.Instance?.ToggleBackgroundObject(true);
        // The chain starts after all three commands are queued; started earlier, an answer could
        // find the queue empty and loading would not end.
        nextCommand();
    }

    public override void FinishLoading()
    {
        // Base loading is completed first, so the battle menu opens over a screen that has
        // finished loading.
        base.FinishLoading();
        redirectBattleIfNeeded();
    }

    public override void Android_OnEnterBackButton()
    {
        SoundManager.Instance?.PlaySE("20001");
        ScreenManager.DisplayDialog(DialogConst.GAME_EXIT_DIALOG, null, ScreenOption.OnScreen);
    }

    protected override void OnCreated()
    {
        SoundManager.Instance?.PlayBGM(AssetBundleConst.Sounds.Bgm.AssetName.Home, true, 1, true);
        InstructionManager.DispatchEvent(new InstructionEvent(InstructionPointType.SceneChangedHome));
    }

    protected override void OnStarted()
    {
        BindButtons();
        if (LanguageManager.Instance is { } languages)
            languages.OnLanguageChanged += AskInNewLanguage;
        if (GameUtility.HasSafeAreaInsets())
            setSafeAreaLayout();
    }

    protected override void OnUpdated()
    {
        // Works for developers alone: pressing H extracts a video from its bundle and logs when
        // that is done.
        if (DevUtil.IsDeveloper && Stage.Current.Service<Keyboard>().WasPressed(Key.H))
            StartTask(BundleUtils.ExtractVideo("video_morvekgameop", "MorvekGameOP", _ => Log.Info("DONE!")));
    }

    protected override void OnDestroyed()
    {
        // Takes back the subscription made in OnStarted; otherwise a change of language would
        // still call into the destroyed screen.
        if (LanguageManager.Instance is { } languages)
            languages.OnLanguageChanged -= AskInNewLanguage;
        MenuManager.Instance?.ToggleBackgroundObject(false);
        bannerRequest?.Dispose();
        bannerRequest = null;
    }

    /// <summary>The server's texts come in the player's language.</summary>
    private void AskInNewLanguage(string oldLanguageCode, string newLanguageCode) => homeAPIRequest(false);

    /// <summary>
    /// Runs a single command; going further is up to that command, which may call this later from a
    /// callback.
    /// </summary>
    private void nextCommand()
    {
        if (commandQueue.TryDequeue(out var command))
            command();
    }

    private void homeAPIRequest(bool useMask)
    {
        var call = new ApiCall(GameUrlBuilder.Home.Index()) { Owner = this, IsMasked = useMask };
        call.Send<HomeAPIReceiveData>(record =>
        {
            // The shared timer gets the server's time before Show runs, as Show schedules the
            // unlock notices.
            GameEngine.TimestampTimer.SetTimestamp(call.ServerTime);
            Show(record);
            // The answer is stored with the account it was given to, which ShowNews compares
            // before showing it.
            news.Enqueue((GameDatabase.Player.OpenID, record));
            nextCommand();
            // Started after nextCommand, which during loading can run on to FinishLoading and open
            // the battle menu, so ShowNews looks for an active dialog after that.
            StartTask(ShowNews());
        });
    }

    /// <summary>
    /// Most parts of the answer may be null, and then what was shown or stored before stays. The
    /// serial code flag, the beginner marks, the voltage and the season title are taken over from
    /// each answer.
    /// </summary>
    private void Show(HomeAPIReceiveData record)
    {
        if (record.UserProfile?.CurrentBp is { } battlePoints)
            GameDatabase.Player.SetCurrentBp(battlePoints);
        record.Holdings?.ApplyToPlayer();
        if (record.UserProfile is { } profile && ScreenManager.Header is { } header)
        {
            header.UserNameText.Text = profile.Name ?? "";
            header.ExpSlider?.SetValue(profile.ExpGauge);
        }

        if (record.HomeBanner is { } banners)
            ShowBanners(banners);
        if (record.LaserBeam?.Messages is { } messages)
            LaserBeam.SetTextAndPlay(string.Join(' ', messages), false);
        hasActiveSerialCode = record.hasActiveSerialCode;
        if (record.TreasureInProgress is { } boxes)
            UnlockNotices.ScheduleAll(boxes);
        if (record.Badge is { } badge)
            GameDatabase.Badge.Save(badge);
        if (record.Balloon is { } balloon)
        {
            ScreenManager.Footer?.Balloon?.UpdateBalloon(balloon);
            Balloon.UpdateBalloon(balloon);
        }

        BeginnerAnimation(record.PracticeCleared, record.StoryCleared, record.CheckruneCleared);
        GameDatabase.SetVersusVoltage(record.Voltage);
        ImportDecks();
        if (record.Notice is { } notices)
            noticeData = [.. notices.Select(notice => new NoticeData(notice))];
        HomeRankInfo.DisplayInfo(record.CurrentSeasonTitle);
        // The grade is passed less one, so grade 1 gives 0.
        MenuManager.Instance?.SetKeyObjEffectList(GameDatabase.Player.RankGrade - 1);
    }

    /// <summary>The decks came with the player's data; they are made as soon as they are at home, and go on being made where they go.</summary>
    private static void ImportDecks()
    {
        // Answers after the first usually end here, because the cache is emptied once the decks
        // have been taken.
        if (GameCacheUtils.GetData<DeckEntry[]>(CacheName.RESPONS_DATA) is not { } decks)
            return;
        UIManager.Instance?.StartTask(DeckUtil.ImportDeckEntry(decks, DeckEditUtil.SaveUnsaved));
        // Emptied without waiting for the import to end, so that another answer in the meantime
        // does not start it a second time.
        GameCacheUtils.ClearData(CacheName.RESPONS_DATA);
    }

    private void ShowBanners(HomeAPIReceiveData.HomeBannerEntry[] entries)
    {
        // Any type other than mission or web view is turned into Shop, so a banner with a number
        // unknown here still leads somewhere.
        var banners = entries.Select(entry => new BannerData
        {
            BannerURL = entry.BannerUrl,
            Type = entry.Type is (int)HomeBannerType.Mission or (int)HomeBannerType.WebView ? entry.Type : (int)HomeBannerType.Shop,
            Url = entry.Url,
        });
        // Drops an earlier fetch that may still be running, so that its result does not replace
        // the newer banners.
        bannerRequest?.Dispose();
        bannerRequest = BannerUtil.GetBanners(banners, loaded =>
        {
            // The images can arrive after the screen is gone, when there is no banner left to set
            // up.
            if (this.Exists())
                RotationBanner.Setup([.. loaded.Cast<BannerData>()], null);
        }, false);
    }

    /// <summary>Marks the first mode that the player does not know yet, and the way to it.</summary>
    private static void BeginnerAnimation(bool practiceCleared, bool storyCleared, bool checkruneCleared)
    {
        // True means unmarked, so all four are reset before one mode is marked. With practice
        // cleared and story not, StoryBeginner and SingleBeginner end up false and the other two
        // true.
        GameDatabase.PracticeBeginner.Save(true);
        GameDatabase.StoryBeginner.Save(true);
        GameDatabase.CheckruneBeginner.Save(true);
        GameDatabase.SingleBeginner.Save(true);
        BeginnerFlag? next = !practiceCleared ? GameDatabase.PracticeBeginner
            : !storyCleared ? GameDatabase.StoryBeginner
            : !checkruneCleared ? GameDatabase.CheckruneBeginner
            : null;
        // With all three modes cleared nothing is marked, and SingleBeginner stays true as well.
        if (next is null)
            return;
        next.Save(false);
        GameDatabase.SingleBeginner.Save(false);
    }

    /// <summary>After a battle the menu that they came from opens again, with all that it needs to fight the same way once more.</summary>
    private void redirectBattleIfNeeded()
    {
        if (screenData?.GetValue<MenuStateData>(MenuStateKey.StateData) is not { } state)
            return;
        // Solo is tested first, so it wins if both flags are set; with neither, no dialog opens
        // but the data is still let go.
        var dialog = state.IsBootSolo ? DialogConst.SOLO_BATTLE_DIALOG : state.IsBootVersus ? DialogConst.VERSUS_BATTLE_DIALOG_TOP : null;
        if (dialog is not null)
            ScreenManager.DisplayDialog(dialog, screenData, ScreenOption.OnScreen);
        // Let go after use, so that finishing to load again does not reopen the menu.
        screenData = null;
    }

    /// <summary>
    /// OnStarted calls this only when there are safe area insets. Background, side icons and rank
    /// are set from the top edge, and battle buttons, banner and laser beam from the bottom, each
    /// with an offset of 0.
    /// </summary>
    private void setSafeAreaLayout()
    {
        SafeAreaLayout.SetTop(backgroundRectTrans, 0);
        SafeAreaLayout.SetTopPosY(leftIconButtonsRectTrans, 0);
        SafeAreaLayout.SetTopPosY(rightIconButtonsRectTrans, 0);
        SafeAreaLayout.SetTopPosY(RankinfoRectTrans, 0);
        SafeAreaLayout.SetBottomPosY(battleButtonsRectTrans, 0);
        SafeAreaLayout.SetBottomPosY(RotationBanner.Transform, 0);
        SafeAreaLayout.SetBottomPosY(LaserBeam.Transform, 0);
    }
}
