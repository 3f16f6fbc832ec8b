using Brannock.ScreenManagement;
using Engine;
using Game.Battle;
using Requests;

/// <summary>A lobby in which a deck's id can be sent by hand, and the host can invite a player whom the computer plays.</summary>
public sealed class RoomLobbyScreen : RoomLobbyAutoJoinScreen
{
    [Fill] private Button StartButton, NpcInviteButton, ReadyButton;
    [Fill] private InputField NpcIdText, DeckIdText;

    public override void StartLoading(ScreenData screenData)
    {
        base.StartLoading(screenData);
        StartButton.SceneObject.SetActive(IsHost);
        ReadyButton.SceneObject.SetActive(!IsHost);
        NpcInviteButton.Interactable = IsHost;
        StartButton.Clicked.Add(SelectDeck);
        ReadyButton.Clicked.Add(SelectDeck);
        NpcInviteButton.Clicked.Add(() => RequestBuilder.Battle?.NpcInvite(NpcIdText.Text));
    }

    protected override void OnJoinReady(JoinRoomReceiveData message)
    {
        base.OnJoinReady(message);
        NpcInviteButton.Interactable = false;
    }

    protected override void OnDeckSelectWait(GameStartReceiveData message)
    {
        base.OnDeckSelectWait(message);
        ReadyButton.Interactable = false;
    }

    private void SelectDeck()
    {
        if (int.TryParse(DeckIdText.Text, out var deckId))
            RequestBuilder.Battle?.SelectDeck(deckId, JoinAllow.OK);
    }
}
