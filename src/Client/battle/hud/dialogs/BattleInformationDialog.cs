/*
 * Shows both players of the running battle, its log and a set of exits that depends on whether the
 * user plays, watches a battle or watches a replay. StartLoading takes the battle from the
 * singleton, fills both player panels, decides which buttons show and then reports loading as
 * finished. OnStarted needs that battle for the log, so StartLoading has to run first. While the
 * dialog is open, each log update refreshes the scroller, and the players' variables are read
 * again when the screen becomes active.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Brannock.Utility;
using Engine;
using Game.Const;
using R3;
using Requests;

namespace Game.Battle;

/// <summary>Who fights, what has happened so far, and the ways out of the battle.</summary>
public sealed class BattleInformationDialog : ScreenBase
{
    /// <summary>
    /// Key finds the player's variable and Term its label. The lines appear in this order, and a
    /// new row is enough to show another variable.
    /// </summary>
    private static readonly (string Key, string Term)[] VariableTable =
    [
        ("AURA", "Battle/Variable_aura"),
        ("GRIMOIRE_COUNT", "Battle/Variable_grimoire_count"),
    ];

    [Fill] private ButtonBase GiveupButton, CloseButton, RewardButton, WatchingEndButton, ReplayEndButton, Background;
    [Fill] private BattleLogScroller BattleLogScroller;
    [Fill] private InfoData Self = new(), Opponent = new();

    private BattleManager battle;

    public override void StartLoading(ScreenData screenData)
    {
        battle = BattleManager.Instance!;
        Self.Show(battle.Players.Self);
        Opponent.Show(battle.Players.Opponent);
        CloseButton.SetClickCallback(onDestory);
        Background.SetClickCallback(onDestory);
        var watching = battle.Watching;
        Offer(GiveupButton, !watching.IsWatching, GiveUp);
        // The pattern takes in all three battle types, so the && applies to each: someone who
        // watches a story battle is not offered the rewards.
        Offer(RewardButton, !watching.IsWatching && BattleConnectManager.BattleType is BattleType.Story or BattleType.Practice or BattleType.Checkrunar, ShowRewards);
        Offer(WatchingEndButton, watching is { IsWatching: true, IsReplay: false }, () => ConfirmEnd("Battle/Battle_watching_end", "Battle/Battle_watching_end_confirm"));
        Offer(ReplayEndButton, watching is { IsWatching: true, IsReplay: true }, () => ConfirmEnd("Battle/Battle_replay_end", "Battle/Battle_replay_end_confirm"));
        FinishLoading();
    }

    public override void OnScreenActivated()
    {
        // The values are copied into text, so it is built again here to catch changes since
        // StartLoading.
        Self.BuildVariablesText();
        Opponent.BuildVariablesText();
    }

    public override void Android_OnEnterBackButton()
    {
        if (canClose)
            onDestory();
    }

    public void onDestory()
    {
        // The opener hears "Destroy" before the screen closes. The close button, the background,
        // the back button and GiveUp all end here.
        screenCallback?.Invoke(new ScreenResultData("Destroy"));
        CloseScreen();
    }

    protected override void OnStarted()
    {
        BattleLogScroller.Initialize(battle.BattleLog.LogList);

        // A step may arrive in the very frame in which the dialog closes, and would be lost with an error here.
        var log = battle.BattleLog;
        Observable.FromEvent(listener => log.Updated += listener, listener => log.Updated -= listener).Subscribe(_ => BattleLogScroller.Refresh(log.LogList)).AddTo(this);
    }

    private static void Offer(ButtonBase button, bool isOffered, ButtonBase.OnClickCallback onClick)
    {
        button.Show(isOffered);
        button.SetClickCallback(onClick);
    }

    private static void ConfirmEnd(string titleTerm, string questionTerm) => ConfirmDialog.ShowYesNoDialog(
        Localization.Get(titleTerm), Localization.Get(questionTerm), Localization.Get("Common/common_1"), Localization.Get("Common/common_2"), result =>
        {
            // Any other answer, or a result of another type, leaves the battle as it is.
            if (result is not DialogResultData { Result: DialogResult.Yes })
                return;
            // Sent for a watched battle as well as for a replay, and before Leave. If
            // RequestBuilder.Battle is null, the user still leaves.
            RequestBuilder.Battle?.SimpleMessage(ActionCode.WatchingTerminateReplay, false, false);
            BattleManager.Leave(ScreenConst.HOME, StateConst.MENU_STATE);
        });

    private void GiveUp()
    {
        onDestory();
        BattleUI.Instance!.CallGiveup();
    }

    private void ShowRewards() =>
        ScreenManager.Main?.DisplayDialog(BattleCommonRewardDialog.ScreenName, BattleCommonRewardDialogData.CreateScreenData(battle.ProfileData.Battle), ScreenOption.OnScreen);

    /// <summary>What is told of one player.</summary>
    [Fill]
    public sealed class InfoData
    {
        /// <summary>
        /// Kept so that BuildVariablesText can read the variables again. While it is null, each
        /// count reads 0, as it does for a variable the player lacks.
        /// </summary>
        private IBattlePlayer? player;

        public Picture Plate { get; set; }

        public Label NameText { get; set; }

        public Label VariablesText { get; set; }

        public void Show(IBattlePlayer shown)
        {
            player = shown;
            NameText.Text = shown.Name;
            GameUtility.LoadPlateSprite(shown.Profile.PlateId, Plate.Expect());
            BuildVariablesText();
        }

        public void BuildVariablesText() =>
            VariablesText.Text = string.Concat(VariableTable.Select(row => $"{Localization.Get(row.Term)}:  {player?.Variables.GetValueOrDefault(row.Key) ?? 0}\n"));
    }
}
