using System.Diagnostics.CodeAnalysis;
using Brannock.UI;
using Engine;
using Game.Cards;
using Game.Decks;

namespace Game.DeckEdit;

/// <summary>Holds the card or shield that the player has picked until its copies are placed, or until they tap it. Empty, it leads to the picker.</summary>
public sealed class SelectedArea : Component
{
    [Fill]
    private UISelectableShield UIShield;

    [Fill]
    private DeckUICard UICard;

    [Fill]
    private ButtonBase CardSelectButton;

    [Fill]
    private Label RemainCounterText;

    /// <summary>How many copies may be placed in all, of a card or a shield.</summary>
    private int restUserCardNum;

    /// <summary>For how many more copies of its base the deck had room.</summary>
    private int restDeckSpaceNum;

    /// <summary>How many have been placed.</summary>
    private int countUp;

    /// <summary>It holds something else than before.</summary>
    public event Action? OnValueChanged;

    public bool IsEmpty => UIShield.IsEmpty && UICard.IsEmpty;

    /// <summary>Whether another copy may be placed.</summary>
    public bool IsAvailable => countUp < Math.Min(restUserCardNum, restDeckSpaceNum);

    /// <summary>Whether the art of what it holds is still on its way.</summary>
    public bool IsLoading => UICard.CardImage.IsLoading || UIShield.CardImage.IsLoading;

    public void Initialize()
    {
        SetEmpty();
        (restUserCardNum, restDeckSpaceNum, countUp) = (0, 0, 0);
    }

    public void SetEmpty()
    {
        UIShield.Empty();
        UICard.Empty();
        Hide(UIShield);
        Hide(UICard);
        RemainCounterText.SceneObject.SetActive(false);
        CardSelectButton.Show(true);
    }

    public void SetCard(ICard card, int restUserCardNum, int restDeckSpaceNum, ToggleBase paramsDisplayButton)
    {
        if (!TryAllow(UICard, restUserCardNum, restDeckSpaceNum))
            return;
        UICard.DisplayCard(card, false, UICard.SetOn);
        ShowCardParams(paramsDisplayButton.IsOn);
    }

    public void SetShield(IShield shield, int restUserShieldNum, int restDeckSpaceNum)
    {
        if (TryAllow(UIShield, restUserShieldNum, restDeckSpaceNum))
            UIShield.DisplayShield(shield, false, UIShield.SetOn);
    }

    /// <summary>Counts a placed copy; after the last one it is empty.</summary>
    public void UpdateCounter()
    {
        countUp++;
        UpdateView();
    }

    public void ShowCardParams(bool value) => UICard.ShowCardParams(value);

    public bool TryGetUIShield([NotNullWhen(true)] out UISelectableShield? uiShield) => (uiShield = UIShield.IsEmpty ? null : UIShield) is not null;

    public bool TryGetUICard([NotNullWhen(true)] out DeckUICard? uiCard) => (uiCard = UICard.IsEmpty ? null : UICard) is not null;

    protected override void OnStarted()
    {
        Initialize();
        foreach (var slot in (UISelectableCardBase[])[UIShield, UICard])
        {
            slot.OnValueChangeEvent += _ => OnValueChanged?.Invoke();
            slot.OnClickEvent += _ =>
            {
                Stage.Current.Service<PointerSystem>().Settle();
                SetEmpty();
            };
        }

        CardSelectButton.SetClickCallback(() => DeckEditManager.Instance!.ChangeCardSelectScreen(new() { Type = CardSelectScreen.InnerData.RequestType.SelectAny }));
    }

    private static void Hide(UISelectableCardBase slot)
    {
        slot.SetOff();
        slot.SetActive(false);
    }

    private bool TryAllow(UISelectableCardBase slot, int copies, int room)
    {
        Initialize();
        (restUserCardNum, restDeckSpaceNum) = (copies, room);
        UpdateView();
        slot.SetActive(IsAvailable);
        return IsAvailable;
    }

    private void UpdateView()
    {
        if (!IsAvailable)
        {
            SetEmpty();
            return;
        }

        RemainCounterText.SceneObject.SetActive(true);
        RemainCounterText.Text = OwnedCount.Text(restUserCardNum - countUp);
        CardSelectButton.Show(false);
    }
}
