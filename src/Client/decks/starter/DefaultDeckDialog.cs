/*
 * Fetches the starter decks from the server, gives each button its deck and only then finishes
 * loading. A tapped button opens DefaultDeckSelectDialog with that deck. On Yes this dialog closes
 * and hands "Destroy" to its callback; on another answer it stays open for a new choice. A failed
 * request goes to DefaultDeckGift.StartOver.
 */
using Brannock.ScreenManagement;
using Brannock.Sound;
using Brannock.UI;
using Engine;
using Game.Const;
using Requests.Http;

/// <summary>Offers a new player the four starter decks. There is no way on but to choose one.</summary>
public sealed class DefaultDeckDialog : ScreenBase
{
    /// <summary>For a deck that comes without a description, by its place in the list.</summary>
    private static readonly string[] descriptionTerms = ["Deck/starter_light", "Deck/starter_dark", "Deck/starter_fire", "Deck/starter_water"];

    [Fill]
    private ButtonBase Light, Dark, Fire, Water;

    public override void StartLoading(ScreenData screenData)
    {
        SoundManager.Instance?.PlayBGM(AssetBundleConst.Sounds.Bgm.AssetName.Top, true, 1, true);
        new ApiCall(GameUrlBuilder.DefaultDeck.ShowList()) { Owner = this, OnFailure = DefaultDeckGift.StartOver }
            .Send<DefaultDeckShowReceiveData>(list => Offer(list.Decks!), list => list.Decks?.Length >= descriptionTerms.Length);
    }

    private void Offer(DefaultDeckData[] decks)
    {
        // Buttons, decks and terms are paired by position alone, so all three must keep the same
        // order. Zip stops at the shortest: a fifth deck would get no button.
        foreach (var (button, deck, term) in new[] { Light, Dark, Fire, Water }.Zip(decks, descriptionTerms))
        {
            deck.Description ??= Localization.Get(term);
            button.SetClickCallback(() => Show(deck));
        }

        FinishLoading();
    }

    private void Show(DefaultDeckData deck)
    {
        ScreenManager.DisplayDialog("DefaultDeckSelectDialog", ScreenData.Of((DefaultDeckGift.DeckKey, deck)), ScreenOption.OnScreen, answer =>
        {
            if (answer.GetDialogResult()?.Result != DialogResult.Yes)
                return;
            ScreenManager.CloseScreen(this);
            screenCallback?.Invoke(new ScreenResultData("Destroy"));
        });
    }
}
