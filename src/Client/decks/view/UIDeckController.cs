using System.Collections;
using Engine;
using Game.Cards;

namespace Game.Decks;

/// <summary>Fills deck views. Of each printing the first copies are in colour, as many as the player owns, and the others grey.</summary>
public static class UIDeckController
{
    private const int Columns = 5;
    private const float SecondsPerColumn = 0.05f;

    /// <summary>The slots hold the deck when this returns, so that nobody can take the deck before it for this one.</summary>
    /// <param name="uiDeck">The view.</param>
    /// <param name="deck">What it is to show.</param>
    /// <param name="autoGrayscale">Without it nothing is grey.</param>
    /// <param name="callback">Runs when every picture is there.</param>
    public static void RefreshDeck(UIDeck uiDeck, Deck deck, bool autoGrayscale, Action? callback = null)
    {
        uiDeck.ShieldEmpty();
        uiDeck.CardEmpty();
        uiDeck.SetDeck(deck);

        // One more than the pictures, until all have been asked for.
        var awaited = 1;
        foreach (var shield in deck.GetShieldsExceptNull())
        {
            awaited++;
            uiDeck.DisplayShield(shield.Index, shield, autoGrayscale && uiDeck.IsGrayscaleShield(shield), CountDown);
        }

        foreach (var card in deck.GetCardsExceptNull())
        {
            awaited++;
            uiDeck.DisplayCard(card.Index, card, autoGrayscale && uiDeck.IsGrayscaleCard(card), CountDown);
        }

        CountDown();

        void CountDown()
        {
            if (--awaited == 0)
                callback?.Invoke();
        }
    }

    /// <summary>Lets a deck appear column by column.</summary>
    public static void DoRefreshDeck(UIDeck uiDeck, Deck deck)
    {
        uiDeck.ShieldEmpty();
        uiDeck.CardEmpty();
        var shields = deck.GetShieldsExceptNull().ToLookup(shield => uiDeck.GetAnimationIndex(shield.Index));
        var cards = deck.GetCardsExceptNull().ToLookup(card => uiDeck.GetAnimationIndex(card.Index));
        for (var column = 0; column < Columns; column++)
        {
            foreach (var shield in shields[column])
                uiDeck.LoadShield(shield.Index, shield);
            foreach (var card in cards[column])
                uiDeck.LoadCard(card.Index, card);
        }

        uiDeck.StartTask(FadeIn());

        IEnumerator FadeIn()
        {
            for (var column = 0; column < Columns; column++)
            {
                foreach (var shield in shields[column])
                    uiDeck.FadeInShield(shield.Index);
                foreach (var card in cards[column])
                    uiDeck.FadeInCard(card.Index);
                yield return Wait.Seconds(SecondsPerColumn);
            }
        }
    }

    /// <summary>After a copy has left the view: one that was grey may have its colour now.</summary>
    public static void ReDisplayShield(UIDeck uiDeck, IShield shield)
    {
        var indexes = uiDeck.UIShields.Where(slot => slot.Shield?.MasterShieldId == shield.MasterShieldId).Select(slot => slot.Index).ToList();
        uiDeck.ShieldEmpty(indexes);
        indexes.ForEach(index => uiDeck.DisplayShield(index, shield, null));
    }

    /// <inheritdoc cref="ReDisplayShield"/>
    public static void ReDisplayCard(UIDeck uiDeck, ICard card)
    {
        var indexes = uiDeck.UICards.Where(slot => slot.Card?.MasterId == card.MasterId).Select(slot => slot.Index).ToList();
        uiDeck.CardEmpty(indexes);
        indexes.ForEach(index => uiDeck.DisplayCard(index, card, null));
    }
}
