/*
 * Fills one row of a player list from the entry at the row's index and handles its two buttons.
 * OnSetup wires the buttons, while onUpdate writes the entry into the row and keeps it in
 * userData. The click handlers read that field at the moment of the click, so they act on the
 * player shown last. Controls declared nullable may be absent from a row and are then skipped.
 */
using Brannock.AdvScroll;
using Brannock.UI;
using Brannock.Utility;
using Engine;

namespace Game.Social.Follow;

/// <summary>A player's row: who they are and what they are doing, with the ways to their profile and their battle.</summary>
public sealed class FollowUserUpdater : AdvScrollUpdaterBase
{
    /// <summary>
    /// Null until the first onUpdate, which is why both click handlers allow for null.
    /// </summary>
    private FollowUserData? userData;

    [Fill]
    private Label levelText;

    [Fill]
    private Label userNameText;

    [Fill]
    private Label? battleInfoText;

    [Fill]
    private Label? loginLatestText;

    [Fill]
    private RankEmblem rankEmblem;

    [Fill]
    private Picture plateImage;

    [Fill]
    private GuildRoleDisplay guildRoleDisplay;

    [Fill]
    private ButtonBase? watchButton;

    [Fill]
    private ButtonBase? profileButton;

    [Fill]
    private SceneObject? watchObject;

    public void OnSetup(AdvScrollData? scrollData)
    {
        profileButton?.SetClickCallback(onClickProfile, true);
        watchButton?.SetClickCallback(onClickWatch, true);
    }

    protected override void onUpdate(int index, AdvScrollData scrollData)
    {
        var user = userData = scrollData.GetData<FollowUserData>(index)!;
        levelText.Text = $"{user.Level}";
        userNameText.Text = user.Name ?? "";
        rankEmblem.Setup(user.Grade, user.GradeLevel);
        GameUtility.LoadRankingIconSprite(user.PlateId, plateImage.Expect());
        loginLatestText?.Text = GameEngine.GetRecentTimeText(ServerTime.Instant(user.LastAccessedAt));
        battleInfoText?.Text = BattleText(user);
        guildRoleDisplay.Display(user.GuildRole);
        // The button needs a running battle that is public, whereas watchObject follows only the
        // flag set by the list, so it can be visible while the button takes no click.
        watchButton?.ToggleInteractable(user is { InBattle: true, Public: true });
        watchObject?.SetActive(user.ShowWatchButton);
    }

    private static string BattleText(FollowUserData user)
    {
        if (!user.InBattle)
            return "----";
        // The first case is a range over the enum's order, so any value between Story and Free
        // falls into it. A type that no case names gives an empty kind, and the text then begins
        // with " : ".
        var kind = user.BattleType switch
        {
            >= BattleType.Story and <= BattleType.Free => Localization.Get("HOME/HOME_2"),
            BattleType.VersusPrivate => Localization.Get("Versus/Versus25"),
            BattleType.VersusFree => Localization.Get("Versus/Versus2"),
            BattleType.VersusRate => Localization.Get("Versus/Versus1"),
            _ => "",
        };
        return user.Public
            ? $"{kind} : <color=#00C0FF>{Localization.Get("SNS/SNS_18")}</color>"
            : $"{kind} : <color=#C91E1EFF>{Localization.Get("SNS/SNS_19")}</color>";
    }

    private void onClickProfile() => Brannock.UI.Profile.Open(userData?.OpenId);

    private void onClickWatch()
    {
        // The entry is held in a local because the answer comes later, when the row may already
        // show another player. Without an entry, a public battle or an id, the click does nothing.
        if (userData is not { Public: true, OpenId: { } openId } user)
            return;
        ConfirmDialog.ShowWatchingConfirmDialog(answer =>
        {
            if (answer.GetDialogResult()?.Result == DialogResult.Yes)
                BattleConnectManager.Watching?.Connect(user.RoomId, openId, user.BattleType, null);
        });
    }
}
