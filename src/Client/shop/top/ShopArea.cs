using Brannock.Extensions;
using Engine;

/// <summary>A section of the catalogue: a title over a grid of offers.</summary>
public sealed class ShopArea : Component
{
    private const float titleY = 76;

    [Fill]
    public GridGroup itemList;

    [Fill]
    private SceneObject BackGround;

    [Fill]
    private Label TitleText;

    /// <summary>Names it, and makes it as high as so many offers need, with a margin below.</summary>
    public void Setup(string name, string title, int offers, float margin)
    {
        SceneObject.Name = name;
        TitleText.Text = title;
        var rows = (offers + itemList.ConstraintCount - 1) / itemList.ConstraintCount;
        Transform.SetSizeY(itemList.CellSize.Y * rows + margin + titleY);
    }

    /// <summary>Sets it off from the others.</summary>
    public void SetActiveBackGround() => BackGround.SetActive(true);
}
