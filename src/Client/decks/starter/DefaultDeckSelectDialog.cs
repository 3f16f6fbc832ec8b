/*
 * Loads the deck handed over under DefaultDeckGift.DeckKey and shows it. Yes starts two
 * independent tasks, the effect and the request for the gift, and each reports to goNextIfNeeded
 * when done. Whichever comes last starts the closing scenario, whose end requests the menu state.
 * A failed gift request goes to DefaultDeckGift.StartOver instead.
 */
using System.Collections;
using Brannock.ScreenManagement;
using Engine;
using Game.Cards;
using Game.Const;
using Game.Decks;
using Game.Events;

/// <summary>Shows one starter deck. After Yes it closes, and what it has begun goes on without it up to the menu: the effect, and beside it the server's gift.</summary>
public sealed class DefaultDeckSelectDialog : DeckPreviewDialog
{
    private const int _TASK_EFFECT = 100;
    private const int _TASK_DECK_LOAD = 101;

    private readonly HashSet<int> tasks = [_TASK_EFFECT, _TASK_DECK_LOAD];

    [Fill]
    private DefaultDeckEffect effectTemplate;

    private DefaultDeckData deckEntry = new();

    protected override bool IsOwnDeck => false;

    public override void StartLoading(ScreenData screenData)
    {
        deckEntry = screenData.GetValue<DefaultDeckData>(DefaultDeckGift.DeckKey) ?? deckEntry;
        DescriptionText?.Text = deckEntry.Description ?? "";
        var cards = (deckEntry.Cards ?? []).Select(card => new Cards { Index = card.Index, MasterCardId = card.MasterCardId });
        var shields = (deckEntry.Shields ?? []).Select(shield => new Shields { Index = shield.Index, MasterShieldId = shield.MasterShieldId });
        DeckUtil.LoadDeck(deckEntry.Name, cards, shields, deck =>
        {
            // The deck arrives through a callback, by which time the dialog may be gone.
            if (!this.Exists())
                return;
            ShowDeck(deck, false);
            FinishLoading();
        });
    }

    public override void OnYesClicked()
    {
        // The effect is copied under the parent, not under this dialog, which closes on Yes.
        var place = SceneObject.Parent!.Transform;
        YesButton?.Disable();
        base.OnYesClicked();
        GameEngine.Instance!.StartTask(PlayEffect(place));
        // The deck task counts as done only after the gift and the home request that follows it;
        // until then the effect alone cannot lead on.
        DefaultDeckGift.Ask(deckEntry.Element, true, () => UserDataManager.Instance!.PostHomePepareRequest(() => goNextIfNeeded(_TASK_DECK_LOAD)), DefaultDeckGift.StartOver);
    }

    private IEnumerator PlayEffect(Transform place)
    {
        GameLog.Output("Effect Start");
        yield return ((DefaultDeckEffect)effectTemplate.CopyObject(place.SceneObject)).Play(deckEntry.Element);
        goNextIfNeeded(_TASK_EFFECT);
        GameLog.Output("Effect End");
    }

    private void goNextIfNeeded(int task)
    {
        GameLog.Output($"Task = {task}");
        // Remove is false for a task already reported, so the farewell plays only once. If 100
        // comes first, 101 remains and nothing happens; 101 then empties the set.
        if (tasks.Remove(task) && tasks.Count == 0)
            PlayFarewell();
    }

    private static void PlayFarewell()
    {
        MorvekScenra.CreateInstanceIfNeeded();
        var starter = MorvekScenra.Instance!.Starter;
        ScenraStarter.Delegate_OnScenarioFinished += GoToMenu;
        starter.SetSkipEnabled(false);
        starter.AddScenarioQueue("チュートリアルシナリオ", "Step14");
        starter.PlayScenarioQueue();
    }

    private static void GoToMenu()
    {
        // The event is static, so a handler left on it would run again after a later scenario.
        ScenraStarter.Delegate_OnScenarioFinished -= GoToMenu;
        GameEngine.Instance?.StateManager?.ReceiveEvent(new RequestStateChange(StateConst.MENU_STATE));
    }
}
