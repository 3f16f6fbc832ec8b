using Brannock.UI;
using Engine;
using Game.Cards;

namespace Game.Decks;

/// <summary>A button for each place of the deck list, of which one is on; where they are many, a page of them at a time.</summary>
public sealed class DeckButtonGroup : Component
{
    public const int UsualPageSize = 10;

    private readonly List<DeckButtonBase> deckButtons = [];

    [Fill]
    private DeckButtonBase DeckButtonTemplate;

    /// <summary>Holds the buttons; else the group's own object does.</summary>
    [Fill]
    private SceneObject? DeckButtonTransform;

    private DeckButtonSendData? sendData;
    private int pageMax;
    private int pageButtonNum = UsualPageSize;

    /// <summary>A button has turned on.</summary>
    public event Action<DeckButtonBase>? OnValueChangeEvent;

    /// <summary>The player has touched a button, also one that was on already.</summary>
    public event Action<DeckButtonBase>? OnTouched;

    public int Page { get; private set; }

    /// <summary>The place whose button is on, on whatever page; -1 for none.</summary>
    public int ChosenIndex => deckButtons.FindIndex(button => button.ToggleBase.IsOn);

    public void Initialize(DeckList deckList, DeckButtonSendData? sendData)
    {
        this.sendData = sendData;
        AddMissing(deckList);
    }

    public DeckButtonBase CreateButton_One(Deck deck, int index, DeckButtonSendData? sendData)
    {
        var parent = DeckButtonTransform ?? SceneObject;
        var button = (DeckButtonBase)DeckButtonTemplate.CopyObject(parent);
        button.SceneObject.Name = $"Deck{index + 1}";
        button.OnInitialize(deck, sendData);
        button.SetIndex(index);
        button.SetGroup(parent.GetComponent<ToggleGroup>() ?? parent.AddComponent<ToggleGroup>());
        button.SetOn(false, false);
        button.OnValueChangeEvent += (isOn, changed) =>
        {
            if (isOn)
                OnValueChangeEvent?.Invoke(changed);
        };
        button.ToggleBase.Toggle.Clicked.Add(() => OnTouched?.Invoke(button));
        deckButtons.Add(button);
        return button;
    }

    /// <summary>Shows the decks anew. Places that have come since get their buttons.</summary>
    public void OnRefresh(DeckList deckList, DeckButtonSendData? sendData)
    {
        for (var index = 0; index < Math.Min(deckButtons.Count, deckList.Count); index++)
            deckButtons[index].OnRefresh(deckList.GetDeck(index)!, sendData);
        AddMissing(deckList);
    }

    public void SetOn(int index, bool value, bool forceUpdate) => deckButtons[index].SetOn(value, forceUpdate);

    public void InvokeValueChangeEvent(int index, bool value) => deckButtons[index].InvokeValueChangeEvent(value);

    public void Enable(int index) => deckButtons[index].ToggleInteractable(true);

    public void Disable(int index) => deckButtons[index].ToggleInteractable(false);

    /// <summary>The buttons that turn pages show only where there are several.</summary>
    public void InitPage(int startPage, int pageButtonNum, ButtonBase prevButton, ButtonBase nextButton)
    {
        this.pageButtonNum = pageButtonNum;
        pageMax = (deckButtons.Count + pageButtonNum - 1) / pageButtonNum;
        prevButton.SetClickCallback(PrevPage, true);
        nextButton.SetClickCallback(NextPage, true);
        prevButton.Show(pageMax > 1);
        nextButton.Show(pageMax > 1);
        SetPage(startPage);
    }

    public void PrevPage() => SetPage((Page + pageMax - 1) % pageMax);

    public void NextPage() => SetPage((Page + 1) % pageMax);

    public void SetPage(int page)
    {
        Page = page;
        foreach (var button in deckButtons)
            button.SetActive(button.Index / pageButtonNum == page);
    }

    private void AddMissing(DeckList deckList)
    {
        for (var index = deckButtons.Count; index < deckList.Count; index++)
            CreateButton_One(deckList.GetDeck(index)!, index, sendData);
    }
}
