using System.Numerics;
using Engine;

namespace Game.Battle;

/// <summary>Lets the player choose the empty tile on which the placing unit is summoned.</summary>
public sealed class AreaSelectionController : Component
{
    private static readonly Vector3 groundEffectPlace = new(0, 0.29f, -0.46f);

    [Fill]
    private List<SquareSelectionBox> squareList = [];

    /// <summary>Stands on the chosen tile.</summary>
    [Fill]
    private SceneObject groundEffect;

    private int selectedIndex;
    private BattleEventCallback<SummonTargetEvent>? eventCallback;
    private Action<int>? selectEvent;

    public bool IsSelected => selectedIndex != 0;

    public void Setup(bool isShow, BattleEventCallback<SummonTargetEvent>? callback)
    {
        eventCallback = callback;
        selectEvent = null;
        SquareSelected(0);
        if (isShow)
            Show();
        else
            Hide();
    }

    /// <summary>Offers the own tiles that are empty.</summary>
    public void Show()
    {
        SceneObject.SetActive(true);
        foreach (var box in squareList)
        {
            if (BattleManager.Instance!.BattleArea.MyArea.GetSquare(box.Index) is { Empty: true })
                box.Show();
            else
                box.Hide();
        }
    }

    public void Hide()
    {
        foreach (var box in squareList)
            box.Hide();
        SceneObject.SetActive(false);
    }

    /// <summary>Chooses a tile, empty or not. An index without a box, such as 0, leaves none chosen and answers false.</summary>
    public bool SquareSelected(int index)
    {
        var chosen = squareList.Find(box => box.Index == index);
        foreach (var box in squareList)
            box.ChangeSelect(box == chosen);
        groundEffect.SetActive(chosen is not null);
        selectedIndex = chosen?.Index ?? 0;
        selectEvent?.Invoke(selectedIndex);
        if (chosen is null)
            return false;
        groundEffect.SetParent(chosen.SceneObject);
        groundEffect.Transform.LocalPosition = groundEffectPlace;
        return true;
    }

    /// <param name="callback">Hears the index of each tile that is chosen, and 0 when none is any more. <see cref="Setup"/> forgets it.</param>
    public void SelectEventListener(Action<int>? callback) => selectEvent = callback;

    /// <summary>Hands the chosen tile, if there is one, to the step.</summary>
    public void OnCompleteInput()
    {
        if (IsSelected)
            eventCallback?.Invoke(new SummonTargetEvent(selectedIndex));
    }
}
