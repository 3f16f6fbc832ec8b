/*
 * Checks that switching decks quickly in the editor neither saves the wrong cards nor shows the
 * wrong art. Two decks are stored through the server, the second made of cards whose pictures
 * nothing has loaded yet. The test then changes decks and empties a slot without letting a frame
 * pass, and looks at the request sent, the stored deck and the slots.
 */
using Brannock.ScreenManagement;
using Engine;
using Game.Cards;
using Game.DeckEdit;
using Game.Decks;
using Requests.Http;
using Xunit;

namespace Client.Tests;

public sealed class DeckBuildingTests
{
    [Fact]
    public void ADeckWhoseArtIsStillComingIsSavedAsItself()
    {
        // The first deck shows the cards 1 to 3. The picker lists only the first of the others, so nothing has fetched the art of the last three.
        var ids = Enumerable.Range(1, 90).ToList();
        using var game = new WholeGame(catalogue:
        [
            StartedGame.Table("card", string.Join(',', ids.Select(id => $$"""{"card_id":{{id}},"base_id":{{id}},"card_type":"Unit","is_beginner":true}"""))),
            new MadeBundle("tex_cards", "") { Pictures = [.. ids.Select(id => $"{id}")] },
        ]);
        game.GoHome();
        Store(game, 1, 1, 2, 3);
        Store(game, 2, 88, 89, 90);
        GameDatabase.PlayerSettings.FinishDeckTutorial = true;
        ScreenManager.Main!.ChangeScreen(nameof(CardScreen), ScreenOption.None);
        game.Await(() => Stage.Current.FindComponent<DeckEditScreen>() is { IsReady: true }, "There is no editor");
        game.Run(2);
        // Forgets the requests made while the editor opened, so only the save that follows is
        // counted.
        game.Server.Requests.Take();
        var rows = Stage.Current.FindComponent<DeckSelectScreen>()!.GetComponentsBelow<DeckSelectButton>();
        var slots = Stage.Current.FindComponent<UIDeck>()!.UICards;

        // All in one frame: to the second deck, a card out of it, and back to the first.
        rows[1].ToggleBase.Toggle.Clicked.Raise();
        // Makes sure of the premise: the art must still be loading when the deck is changed, or
        // the test would show nothing.
        Assert.True(slots[2].CardImage.IsLoading);
        slots[0].Empty();
        rows[0].ToggleBase.Toggle.Clicked.Raise();
        game.Await(() => GameDatabase.DeckList.ActiveDeckIndex == 0, "The first deck does not come back");
        game.Run(1);

        // Indices start at 0 here, so this is the deck stored as number 2.
        var second = GameDatabase.DeckList.GetDeck(1)!;
        Assert.Equal([$"deck/{second.ID}/update"], game.Server.Requests.Take().Select(request => request.Path));
        // Card 88 was taken out of slot 0. The others keep their places 1 and 2 instead of moving
        // up.
        Assert.Equal([(1, 89), (2, 90)], second.GetCardsExceptNull().Select(card => (card.Index, card.MasterId)));
        // Art of the second deck that arrives late must not replace that of the first.
        Assert.Equal(["1", "2", "3"], slots.Where(slot => !slot.IsHide).Select(slot => slot.CardImage.CardSprite!.Name));
    }

    /// <summary>
    /// Sends a new deck and runs the game until the server has answered. Cards get their places
    /// from their order, so 88, 89, 90 lie at 0, 1, 2.
    /// </summary>
    private static void Store(WholeGame game, int number, params int[] cards)
    {
        var isStored = false;
        var deck = new DeckUpdateBase { Name = "", Shields = [], Cards = [.. cards.Select((id, index) => new DeckUpdateBase.CardEntry { MasterCardId = id, Index = index })] };
        DeckUtil.SendCreateDeck(number, deck, () => isStored = true);
        game.Await(() => isStored, "The deck is not stored");
    }
}
