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

    protected override void OnDestroyed()
    {
        disposableQuitEvent?.Dispose();
        joining?.OnRoomJoinedOrError -= OnJoinEnded;
        joining?.OnCancelJoin -= OnJoinEnded;
        joining?.OnKicked -= CloseScreen;
    }

    private void Join()
    {
        if (!long.TryParse(RoomNumberInput.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var roomId))
            return;
        RoomNumberInput.Interactable = false;
        OkButton.ToggleInteractable(false);
        joining = BattleConnectManager.Private;
        joining.OnRoomJoinedOrError += OnJoinEnded;
        joining.OnCancelJoin += OnJoinEnded;
        joining.OnKicked += CloseScreen;
        disposableQuitEvent = BattleConnectManager.RoomEventListener(RoomEvent.GuestQuit, CloseScreen);
        joining.JoinRoom(roomId);
    }

    private void OnJoinEnded(long? roomId, bool isError)
    {
        if (!isError)
            CloseScreen();
    }
}
