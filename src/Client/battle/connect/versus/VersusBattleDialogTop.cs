/*
 * Starts a search for an opponent, or opens the dialog for private rooms. For a ranked or free
 * battle, StartMatching keeps the request and waits for its OnMatchingStarting; ShowMatching then
 * replaces this dialog with the waiting one and passes the request on. StartLoading can take the
 * same path without a tap, if the menu's state data names a kind of battle to repeat.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Battle.Connect;
using Game.Const;
using Game.States;
using Requests;

/// <summary>The ways into a battle against another player. After one of them it leads straight back into the same kind if the player has asked for that.</summary>
public sealed class VersusBattleDialogTop : ScreenBase
{
    [Fill] private ButtonBase RatedBattle, FreeBattle, PrivateBattle, CloseButton;
    private IMatchingRequest? request;

    public override void OnInitialize(ScreenData screenData)
    {
        RatedBattle.SetClickCallback(() => StartMatching(MatchingType.Ranked));
        FreeBattle.SetClickCallback(() => StartMatching(MatchingType.Free));
        PrivateBattle.SetClickCallback(() => StartMatching(MatchingType.Private));
        CloseButton.SetClickCallback(CloseScreen);
    }

    public override void StartLoading(ScreenData screenData)
    {
        FinishLoading();
        // The first flag that is set decides, so rated comes before free and free before private.
        // Missing state data gives null, and the dialog waits for a tap.
        MatchingType? again = screenData.GetValue<MenuStateData>(MenuStateKey.StateData) switch
        {
            { isBootVersusRate: true } => MatchingType.Ranked,
            { isBootVersusFree: true } => MatchingType.Free,
            { isBootVersusPrivate: true } => MatchingType.Private,
            _ => null,
        };
        if (again is { } type)
            Timer.After(0, () => StartMatching(type), this);
    }

    protected override void OnDestroyed() => request?.OnMatchingStarting -= ShowMatching;

    private void StartMatching(MatchingType type)
    {
        // A private battle needs no search, so no matching request is made and an earlier one is
        // left untouched.
        if (type == MatchingType.Private)
        {
            ScreenManager.DisplayDialog(DialogConst.VERSUS_BATTLE_DIALOG_PRIVATE, null, ScreenOption.OnScreen);
            return;
        }

        // Only the newest request may open the waiting dialog, so the handler is taken off the
        // previous one before the field is overwritten.
        request?.OnMatchingStarting -= ShowMatching;
        request = BattleConnectManager.Matching.StartMatching(type, type == MatchingType.Ranked ? BattleType.VersusRate : BattleType.VersusFree, NetworkConst.MatchingTimeout);
        request.OnMatchingStarting += ShowMatching;
    }

    private void ShowMatching(IMatchingRequest starting)
    {
        CloseScreen();
        ScreenManager.DisplayDialog(DialogConst.VERSUS_BATTLE_MATCHING_DIALOG, ScreenData.Of((VersusBattleDialogMatching.RequestKey, starting)), ScreenOption.OnScreen);
    }
}
