using Engine;
using R3;

namespace Game.Cards;

/// <summary>Holds the cards that the player has chosen, in the order of their choice.</summary>
public sealed class CardSelector : Component
{
    private readonly List<ICard> selectedCards = [];
    private readonly Subject<ICard> added = new(), removed = new();
    private IDisposable? onAddCardCallback, onRemoveCardCallback;

    public Observable<ICard> OnAdd => added;

    public Observable<ICard> OnRemove => removed;

    public SelectionType SelectionType { get; private set; }

    public bool IsSelecting => Enabled;

    /// <summary>Begins with nothing chosen. The callbacks hear of every change until <see cref="EndSelect"/>.</summary>
    public void BeginSelect(SelectionType selectionType, Action<ICard>? onAddCallback = null, Action<ICard>? onRemoveCallback = null)
    {
        EndSelect();
        onAddCardCallback = onAddCallback is null ? null : added.Subscribe(onAddCallback);
        onRemoveCardCallback = onRemoveCallback is null ? null : removed.Subscribe(onRemoveCallback);
        SelectionType = selectionType;
        Enabled = true;
        ClearSelection();
    }

    public void EndSelect()
    {
        onAddCardCallback?.Dispose();
        onRemoveCardCallback?.Dispose();
        onAddCardCallback = onRemoveCardCallback = null;
        Enabled = false;
    }

    /// <summary>Nobody hears of these removals.</summary>
    public void ClearSelection() => selectedCards.Clear();

    /// <summary>Where only one may be chosen, it takes the other's place.</summary>
    public void AddCard(ICard card)
    {
        if (SelectionType == SelectionType.Single && selectedCards is [var other])
            OnCardSelected(other);
        Add(card);
    }

    /// <summary>Chooses a card, or takes its choice back.</summary>
    public void OnCardSelected(ICard card)
    {
        if (selectedCards.Remove(card))
            removed.OnNext(card);
        else
            Add(card);
    }

    public ICard[] GetSelectedCards() => [.. selectedCards];

    public bool IsCardSelected(ICard card) => selectedCards.Contains(card);

    protected override void OnCreated() => Enabled = false;

    private void Add(ICard card)
    {
        selectedCards.Add(card);
        added.OnNext(card);
    }
}
