/*
 * Leads to the two dialogs for private rooms. Joining opens its dialog directly, while creating
 * first asks the shared private connection for a room and waits for OnRoomCreated. The dialog with
 * the room's number opens only when an id has arrived.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Const;

/// <summary>The choice between opening a private room and joining one.</summary>
public sealed class VersusBattleDialogPrivate : ScreenBase
{
    [Fill] private ButtonBase CreateRoomButton, JoinRoomButton, CancelButton, CloseButton, Background;

    public override void OnInitialize(ScreenData screenData)
    {
        CreateRoomButton.SetClickCallback(CreateRoom);
        JoinRoomButton.SetClickCallback(() => ScreenManager.DisplayDialog(DialogConst.VERSUS_BATTLE_DIALOG_JOIN, null, ScreenOption.OnScreen));
        foreach (var button in new[] { CancelButton, CloseButton, Background })
            button.SetClickCallback(CloseScreen);
    }

    /// <summary>
    /// The connection outlives this dialog and would otherwise go on calling it. Nothing happens
    /// here if no room was ever asked for.
    /// </summary>
    protected override void OnDestroyed() => BattleConnectManager.Private.OnRoomJoinedOrError -= OnRoomCreated;

    private void CreateRoom()
    {
        // Subscribed before the request, so that its answer is not missed.
        BattleConnectManager.Private.OnRoomJoinedOrError += OnRoomCreated;
        BattleConnectManager.Private.CreateRoom();
    }

    private void OnRoomCreated(long? roomId, bool isError)
    {
        if (roomId is not null)
            ScreenManager.DisplayDialog(DialogConst.VERSUS_BATTLE_DIALOG_CREATE, ScreenData.Of((VersusBattleDialogCreate.RoomIdKey, roomId)), ScreenOption.OnScreen);
    }
}
