using System.Numerics;
using Engine;

namespace Game.Battle;

/// <summary>A box of light on a tile, which stands twice as high when it is chosen.</summary>
public abstract class TileBox : Component
{
    private const float UnchosenHeight = 0.5f;

    private bool isSelectable = true;
    private bool isSelected;
    private Tween? growth;

    protected abstract float GrowSeconds { get; }

    public virtual void Show()
    {
        SceneObject.SetActive(true);
        Grow();
    }

    public void Hide() => SceneObject.SetActive(false);

    public void ChangeSelect(bool selected)
    {
        if (selected == isSelected)
            return;
        isSelected = selected;
        Grow();
    }

    /// <summary>A box that is not selectable keeps its height.</summary>
    public void ToggleSelectable() => isSelectable = !isSelectable;

    protected virtual void BeforeGrowth()
    {
    }

    private void Grow()
    {
        if (!isSelectable)
            return;
        growth?.Kill();
        BeforeGrowth();
        growth = Transform.ScaleTo(new Vector3(1, isSelected ? 1 : UnchosenHeight, 1), GrowSeconds).Eased(Ease.Linear);
    }
}
