using System.Globalization;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Cards;

namespace Game.Shop;

/// <summary>
/// Lets the player choose how many copies of "selected_card" to give up or to make.
/// When that is done it answers Yes with "num_cards", "num_result" (the copies owned now) and "selected_card".
/// </summary>
public abstract class CardExchangeDialog : PayingDialog
{
    [Fill]
    protected ButtonBase acceptButton;

    protected UICardData selectedCard;
    protected int exchangeCardAmount;

    [Fill]
    private ButtonBase plusButton, minusButton, closeButton, background;

    [Fill]
    private InputField exchangeCardAmountInput;

    [Fill]
    private Label amountHint;

    [Fill]
    private CardPortrait portrait;

    private int upperLimit;

    protected static User player => GameDatabase.Player;

    protected CardBasicType basicType => selectedCard.Type == CardType.Shield ? CardBasicType.Shield : CardBasicType.Card;

    protected int Owned => CardPortrait.CountIn(GameDatabase.UserCard, selectedCard);

    private int lowerLimit => Math.Min(1, upperLimit);

    public override void OnInitialize(ScreenData screenData)
    {
        selectedCard = screenData.GetValue<UICardData>("selected_card")!;
        portrait.Show(selectedCard);
        plusButton.SetClickCallback(OnPlusButtonClicked, true);
        minusButton.SetClickCallback(OnMinusButtonClicked, true);
        closeButton.SetClickCallback(Cancel, true);
        background.SetClickCallback(Cancel, true);
        acceptButton.SetClickCallback(onAcceptClicked, true);
        upperLimit = Math.Max(0, calcAmountLimit());
        updateExchangeAmount(1);
    }

    public void OnPlusButtonClicked() => updateExchangeAmount(exchangeCardAmount + 1);

    public void OnMinusButtonClicked() => updateExchangeAmount(exchangeCardAmount - 1);

    protected override void OnCreated()
    {
        exchangeCardAmountInput.Changed.Add(OnAmountTyped);
        exchangeCardAmountInput.Finished.Add(_ => updateExchangeAmount(exchangeCardAmount));
    }

    protected override void Cancel() => DialogClose(DialogResult.None, null);

    /// <summary>The most copies that can be chosen.</summary>
    protected abstract int calcAmountLimit();

    /// <summary>Tells what the chosen copies bring or cost.</summary>
    protected abstract void ShowAmount();

    protected abstract void onAcceptClicked();

    protected ScreenData Outcome() => ScreenData.Of(("num_cards", exchangeCardAmount), ("num_result", Owned), ("selected_card", selectedCard));

    /// <summary>At every keystroke, so that the player confirms what they see. An empty field stands for the amount in its hint.</summary>
    private void OnAmountTyped(string text)
    {
        if (text.Length > 0)
            updateExchangeAmount(int.TryParse(text, CultureInfo.InvariantCulture, out var typed) ? typed : exchangeCardAmount);
    }

    private void updateExchangeAmount(int amount)
    {
        exchangeCardAmount = Math.Clamp(amount, lowerLimit, upperLimit);
        exchangeCardAmountInput.Text = amountHint.Text = ShopText.Number(exchangeCardAmount);
        acceptButton.ToggleInteractable(exchangeCardAmount > 0);
        minusButton.ToggleInteractable(exchangeCardAmount > lowerLimit);
        plusButton.ToggleInteractable(exchangeCardAmount < upperLimit);
        ShowAmount();
    }
}
