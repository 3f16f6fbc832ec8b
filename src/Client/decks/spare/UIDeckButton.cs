using Brannock.UI;
using Engine;

namespace Game.Decks;

/// <summary>A deck's number in a <see cref="UIDeckIndex"/>. Its first child is its ground, which holds the mark and then the label.</summary>
public sealed class UIDeckButton : ToggleBase
{
    public string Text => textComponent!.Text;

    public int Index { get; private set; }

    public int DeckNumber => Index + 1;

    public void SetText(string text) => textComponent!.Text = text;

    public void SetDeckIndexAndText(int index)
    {
        Index = index;
        RefreshText();
    }

    public void RefreshText() => SetText($"{DeckNumber}");

    /// <summary>Stands for the next deck from now on; false when that is the last one.</summary>
    public bool Next() => Step(1) < GameDatabase.DeckList.MaxNum;

    /// <summary>Stands for the deck before from now on; false when that is the first one.</summary>
    public bool Prev() => Step(-1) > 1;

    protected override void onSetup()
    {
        toggle = GetComponent<Toggle>();
        textComponent = SceneObject.Children[0].Children[1].GetComponent<Label>();
    }

    private int Step(int way)
    {
        SetDeckIndexAndText(Index + way);
        Toggle.Changed.Raise(IsOn);
        return DeckNumber;
    }
}
