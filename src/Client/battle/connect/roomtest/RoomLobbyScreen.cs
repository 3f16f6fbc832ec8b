/*
 * Wires the lobby's buttons to requests whose values are typed in by hand. StartLoading shows
 * Start to the host and Ready to everyone else, and both send the typed deck through SelectDeck.
 * The two message handlers let the base act first, then disable the button whose step is over: the
 * invitation once a join is ready, Ready once the wait for decks begins.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Battle;
using Requests;

/// <summary>A lobby in which a deck's id can be sent by hand, and the host can invite a player whom the computer plays.</summary>
public sealed class RoomLobbyScreen : RoomLobbyAutoJoinScreen
{
    [Fill] private ButtonBase StartButton, NpcInviteButton, ReadyButton;
    [Fill] private InputField NpcIdText, DeckIdText;

    public override void StartLoading(ScreenData screenData)
    {
        base.StartLoading(screenData);
        StartButton.SceneObject.SetActive(IsHost);
        ReadyButton.SceneObject.SetActive(!IsHost);
        NpcInviteButton.ToggleInteractable(IsHost);
        StartButton.SetClickCallback(SelectDeck);
        ReadyButton.SetClickCallback(SelectDeck);
        NpcInviteButton.SetClickCallback(() => RequestBuilder.Battle?.NpcInvite(NpcIdText.Text));
    }

    protected override void OnJoinReady(JoinRoomReceiveData message)
    {
        base.OnJoinReady(message);
        NpcInviteButton.ToggleInteractable(false);
    }

    protected override void OnDeckSelectWait(GameStartReceiveData message)
    {
        base.OnDeckSelectWait(message);
        ReadyButton.ToggleInteractable(false);
    }

    private void SelectDeck()
    {
        // Text that is not a whole number, such as an empty field, sends nothing.
        if (int.TryParse(DeckIdText.Text, out var deckId))
            RequestBuilder.Battle?.SelectDeck(deckId, JoinAllow.OK);
    }
}
