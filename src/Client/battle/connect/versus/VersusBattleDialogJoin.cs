/*
 * Reads a room number and asks the shared private connection to join that room. Join locks the
 * input and subscribes to the outcomes: a successful join, a kick or the guest's quitting closes
 * the dialog, while a cancelled join unlocks it for another try. StopListening undoes the
 * subscriptions, since the connection does not belong to this dialog.
 */
using System.Globalization;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Battle.Connect;

/// <summary>Takes the number of the room that the player wants to join.</summary>
public sealed class VersusBattleDialogJoin : ScreenBase
{
    [Fill] private ButtonBase OkButton, CloseButton, Background;
    [Fill] private InputField RoomNumberInput;
    private PrivateBattleConnect? joining;
    private IDisposable? disposableQuitEvent;

    public override void OnInitialize(ScreenData screenData)
    {
        CloseButton.SetClickCallback(CloseScreen);
        Background.SetClickCallback(CloseScreen);
        OkButton.SetClickCallback(Join);
        OkButton.ToggleInteractable(false);
        RoomNumberInput.Changed.Add(text => OkButton.ToggleInteractable(text.Length > 0));
    }

    protected override void OnDestroyed() => StopListening();

    private void Join()
    {
        // Letters or a number too large for a long end the attempt here, with the input still
        // open.
        if (!long.TryParse(RoomNumberInput.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var roomId))
            return;
        AllowInput(false);
        joining = BattleConnectManager.Private;
        // The handlers are attached before the request is made, so no outcome can come ahead of
        // them.
        joining.OnRoomJoinedOrError += OnJoinEnded;
        joining.OnCancelJoin += OnCancelled;
        joining.OnKicked += CloseScreen;
        disposableQuitEvent = BattleConnectManager.RoomEventListener(RoomEvent.GuestQuit, CloseScreen);
        joining.JoinRoom(roomId);
    }

    private void AllowInput(bool value)
    {
        RoomNumberInput.Interactable = value;
        OkButton.ToggleInteractable(value);
    }

    /// <summary>
    /// Runs after a cancelled join and again on destruction. Removing a handler that is already
    /// gone does nothing, and before the first join both fields are null.
    /// </summary>
    private void StopListening()
    {
        disposableQuitEvent?.Dispose();
        joining?.OnRoomJoinedOrError -= OnJoinEnded;
        joining?.OnCancelJoin -= OnCancelled;
        joining?.OnKicked -= CloseScreen;
    }

    /// <summary>Whoever has chosen no deck is back here.</summary>
    private void OnCancelled(long? roomId, bool isError)
    {
        // The next Join subscribes anew; without this step each outcome would then be handled
        // twice.
        StopListening();
        AllowInput(true);
    }

    private void OnJoinEnded(long? roomId, bool isError)
    {
        if (!isError)
            CloseScreen();
    }
}
