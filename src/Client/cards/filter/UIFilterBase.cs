using Engine;
using Game.Cards;

namespace Game.CardFilter;

/// <summary>A group of a filter dialog. By itself it only runs the groups that it holds, one after another.</summary>
public abstract class UIFilterBase : PopUpPanel
{
    [Fill]
    private List<UIFilterBase> childFilters = [];

    /// <summary>Where a group's controls come from.</summary>
    public enum SetupOptions
    {
        /// <summary>They stand in the template.</summary>
        SetupFilter = 0,

        /// <summary>They are made from data.</summary>
        CreateFilter = 1,
    }

    public virtual void OnInitialize(FilterSetupData? setupData)
    {
        SetupPopUp();
        childFilters.ForEach(child => child.OnInitialize(setupData));
    }

    /// <inheritdoc cref="CardFilterController.Prepare"/>
    public virtual void Prepare(Action callback) => PrepareAll(childFilters, (child, ready) => child.Prepare(ready), callback);

    /// <summary>What passes the group. The given list is never changed; it comes back itself when nothing is chosen.</summary>
    public virtual List<ICard> ExecuteFilters(List<ICard> cards) => childFilters.Aggregate(cards, (left, child) => child.ExecuteFilters(left));

    /// <inheritdoc cref="ExecuteFilters(List{ICard})"/>
    public virtual List<IShield> ExecuteFilters(List<IShield> shields) => childFilters.Aggregate(shields, (left, child) => child.ExecuteFilters(left));

    public virtual void AllReset()
    {
        onReset();
        childFilters.ForEach(child => child.AllReset());
    }

    /// <summary>Prepares some things side by side, and calls back when the last one is ready.</summary>
    internal static void PrepareAll<T>(List<T> parts, Action<T, Action> prepare, Action callback)
    {
        var waiting = parts.Count + 1;
        foreach (var part in parts)
            prepare(part, Ready);
        Ready();

        void Ready()
        {
            if (--waiting == 0)
                callback();
        }
    }

    protected virtual void onReset()
    {
    }
}
