using System.Collections;
using Engine;
using Game.Cards;
using Requests.Http;

/// <summary>What the dialogs of the starter decks share.</summary>
public static class DefaultDeckGift
{
    /// <summary>Under this name a dialog finds its <see cref="DefaultDeckData"/>.</summary>
    public const string DeckKey = "select_deck";

    /// <summary>Tells the server which deck the player wants.</summary>
    public static void Ask(Element element, bool isMasked, Action onGiven, Action? onFailure) =>
        new ApiCall(GameUrlBuilder.DefaultDeck.Give(), new DefaultDeckSelect(element)) { IsMasked = isMasked, OnFailure = onFailure }.Send(onGiven);

    /// <summary>Nothing lies behind these dialogs. After a failed call the player is back at the title, once they have read why, and is asked again from there.</summary>
    public static void StartOver()
    {
        GameEngine.Instance?.StartTask(RestartWhenRead());

        static IEnumerator RestartWhenRead()
        {
            yield return Wait.Until(() => UIManager.Instance?.FrontDialogManager?.ActiveScreen is null);
            GameEngineRestarter.Restart(EngineRestartType.ErrorRestart);
        }
    }
}
