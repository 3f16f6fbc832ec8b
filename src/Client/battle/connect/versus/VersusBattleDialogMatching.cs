/*
 * Follows one matching request, handed over in the screen data, from the wait to its end. If the
 * request is aborted the dialog closes; if it succeeds, the names and plates of both players are
 * filled in and the animation is triggered. The player can cancel only until then. The handlers on
 * the request are removed when the dialog is destroyed.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Battle.Connect;

/// <summary>Shows a hint while the player waits for an opponent. Once one is found it stays until the battle takes its place.</summary>
public sealed class VersusBattleDialogMatching : ScreenBase
{
    public const string RequestKey = "matching_request";

    private const string GROUP_KEY = "Matching";
    private const string TITLE_KEY = "MatchingTitle";
    private const string DESC_KEY = "MatchingDescription";

    [Fill] private ButtonBase CloseButton;
    [Fill] private Label titleText, descText;
    [Fill] private Animator animator;
    [Fill] private Picture ownPlate, opponentPlate;
    [Fill] private Label ownName, opponentName;

    /// <summary>How many hints there are.</summary>
    [Fill] private int matchingMessageNumber = 13;
    private IMatchingRequest? matchingRequest;

    public override void OnInitialize(ScreenData screenData)
    {
        matchingRequest = screenData.GetValue<IMatchingRequest>(RequestKey);
        matchingRequest?.OnMatchingAborted += OnAborted;
        matchingRequest?.OnMatchingSuccess += OnSuccess;
        CloseButton.SetClickCallback(Cancel);

        // Next(13) gives 0 to 12, so the hints run from 1 to 13. Title and description use the
        // same number and therefore belong together.
        var hint = 1 + Chance.Source.Next(matchingMessageNumber);
        titleText.Text = Localization.Get($"{GROUP_KEY}/{TITLE_KEY}{hint}");
        descText.Text = Localization.Get($"{GROUP_KEY}/{DESC_KEY}{hint}");
    }

    public override void Android_OnEnterBackButton()
    {
        // The back button follows the close button, so it too stops working once an opponent is
        // found.
        if (canClose && CloseButton.IsInteractable)
            CloseButton.DoClick();
    }

    /// <inheritdoc cref="WaitDialog.OnEnterKey"/>
    public override void OnEnterKey()
    {
    }

    protected override void OnDestroyed()
    {
        matchingRequest?.OnMatchingAborted -= OnAborted;
        matchingRequest?.OnMatchingSuccess -= OnSuccess;
    }

    private void Cancel()
    {
        // The dialog closes itself first; the abort that follows may come back through OnAborted,
        // which checks for a destroyed dialog.
        CloseScreen();
        BattleConnectManager.Matching.AbortMatching(MatchingAbortReason.UserAbort);
    }

    private void OnAborted(IMatchingRequest request, MatchingAbortReason reason)
    {
        if (!IsDestroyed)
            CloseScreen();
    }

    private void OnSuccess(IMatchingRequest request)
    {
        // From here on the player can no longer cancel, as the battle is about to begin.
        CloseButton.ToggleInteractable(false);
        SoundUtils.PlaySE.Join();
        (ownName.Text, opponentName.Text) = (GameDatabase.Player.Name, request.Opponent?.Name ?? "");
        GameUtility.LoadPlateSprite(GameDatabase.Player.PlateId, ownPlate.Expect());
        // Without an opponent in the request the name stays empty and the plate is left as it is.
        if (request.Opponent is { } opponent)
            GameUtility.LoadPlateSprite(opponent.PlateId, opponentPlate.Expect());
        animator.SetTrigger("Matching");
    }
}
