using Brannock.AdvScroll;
using Game.Cards;

namespace Game.CardScroller;

/// <summary>A row of five cells, made once from one template, that passes their taps on.</summary>
public abstract class CellRow<TResponse> : AdvScrollElement
{
    public const int FIXED_COLUMN = 5;

    public event Action<TResponse>? OnClickEvent;

    protected virtual void Updater_OnClickEvent(TResponse response) => OnClickEvent?.Invoke(response);

    protected List<TCell> MakeCells<TCell>(TCell template)
        where TCell : UISelectableCardBase
    {
        var cells = new List<TCell>();
        for (var i = 0; i < FIXED_COLUMN; i++)
        {
            var cell = (TCell)template.CopyObject(SceneObject);
            // Nothing stays chosen in a list.
            cell.Effect = null;
            cell.Hide();
            cells.Add(cell);
        }

        return cells;
    }
}
