/*
 * Leads to the create or join screen, or, with the MockBattle flag, straight to a lobby as host
 * without asking the server for a room.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Battle;

/// <summary>Where developers begin to try private rooms by hand.</summary>
public sealed class RoomCreateJoinScreen : RoomEntryScreen
{
    private const long MockRoomId = -10;

    [Fill] private ButtonBase CreateButton, JoinButton;

    public override void OnInitialize(ScreenData screenData)
    {
        // Copies the incoming data in the base class, which Open and OpenLobby then pass on.
        base.OnInitialize(screenData);
        var mockBattle = screenData.GetValue<bool>(RoomTestKeys.MockBattle);
        // A mock battle has no room of another player to join.
        JoinButton.ToggleInteractable(!mockBattle);
        JoinButton.SetClickCallback(() => Open("JoinRoomScreen"));
        CreateButton.SetClickCallback(() =>
        {
            if (mockBattle)
                OpenLobby(new() { RoomId = MockRoomId }, isHost: true);
            else
                Open("CreateRoomScreen");
        });
    }

    /// <summary>
    /// Does nothing until there is a battle request builder.
    /// </summary>
    public void onGameStartClicked() => RequestBuilder.Battle?.GameStart();
}
