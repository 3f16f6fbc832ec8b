namespace Engine;

/// <summary>
/// Shows one of several texts and opens a list to choose another one. By default the first child is the caption and the third the list:
/// viewport, in it the content, in it the item that is copied for every option, whose third child is its label.
/// </summary>
public class DropDown : Control, IPointerClickHandler
{
    private string[] options = [];
    private int value;

    /// <summary>Tells each change of the chosen index, whoever made it.</summary>
    [Fill]
    public EventList<int> Changed { get; } = new();

    [Fill]
    public Label? Caption { get; set; }

    /// <summary>Is copied for every opening; itself never seen.</summary>
    [Fill]
    public SceneObject? List { get; set; }

    /// <summary>The label of the item in the list.</summary>
    [Fill]
    public Label? ItemLabel { get; set; }

    /// <summary>The texts to choose from. Set new ones to change them.</summary>
    [Fill]
    public string[] Options
    {
        get => options;
        set => options = value;
    }

    /// <summary>The chosen index.</summary>
    [Fill]
    public int Value
    {
        get => value;
        set => this.value = value;
    }

    public bool IsOpen => false;

    public void Open()
    {
    }

    public void Close()
    {
    }

    public virtual void PointerClick(PointerEvent pointer)
    {
    }
}
