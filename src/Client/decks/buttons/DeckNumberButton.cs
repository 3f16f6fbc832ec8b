using Engine;
using Game.Cards;

namespace Game.Decks;

/// <summary>Shows the number of a deck, which is its index plus 1.</summary>
public sealed class DeckNumberButton : DeckButtonBase
{
    [Fill]
    private Label NumberText;

    /// <summary>Shows for a deck that can go into battle.</summary>
    [Fill]
    private SceneObject? ReadyMark;

    /// <summary>Shows for one that still lacks cards or shields. An empty place has neither mark.</summary>
    [Fill]
    private SceneObject? UnfinishedMark;

    private int index;

    public override int Index => index;

    public override void SetIndex(int value)
    {
        index = value;
        NumberText.Text = $"{value + 1}";
    }

    public override void OnInitialize(Deck deck, DeckButtonSendData? sendData)
    {
        base.OnInitialize(deck, sendData);
        ReadyMark?.SetActive(deck.IsBattleReady);
        UnfinishedMark?.SetActive(deck is { IsNew: false, IsBattleReady: false });
    }

    public override void Enable() => ToggleBase.Enable();

    public override void Disable() => ToggleBase.Disable();
}
