using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>Shows the host the number of their room while they wait for a guest. The room ends with this dialog.</summary>
public sealed class VersusBattleDialogCreate : ScreenBase
{
    public const string RoomIdKey = "roomId";

    [Fill] private ButtonBase CloseButton, CancelButton;
    [Fill] private Label RoomNumber;
    private IDisposable? disposableQuitEvent;

    public override void OnInitialize(ScreenData screenData)
    {
        RoomNumber.Text = screenData.GetValue<long?>(RoomIdKey) is { } roomId ? $"{roomId}" : "<ERROR>";
        CloseButton.SetClickCallback(CloseScreen);
        CancelButton.SetClickCallback(CloseScreen);

        // After that event the room is left anyway.
        disposableQuitEvent = BattleConnectManager.RoomEventListener(RoomEvent.GuestQuit, () => CloseScreen(null));
    }

    public override void CloseScreen() => CloseScreen(BattleConnectManager.Leave);

    /// <inheritdoc cref="WaitDialog.OnEnterKey"/>
    public override void OnEnterKey()
    {
    }

    protected override void OnDestroyed() => disposableQuitEvent?.Dispose();
}
