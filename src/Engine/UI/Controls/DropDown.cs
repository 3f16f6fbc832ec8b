using System.Numerics;

namespace Engine;

/// <summary>
/// Shows one of several texts and opens a list to choose another one. The first child is the caption and the third the list, which scrolls:
/// viewport, in it the content, in it the toggle that is copied for every option, whose third child is its label.
/// </summary>
public class DropDown : Control, IPointerClickHandler, IKeyboardHandler
{
    private string[] options = [];
    private int value;
    private SceneObject list = null!;
    private SceneObject? opened;

    /// <summary>Tells each change of the chosen index, whoever made it.</summary>
    [Fill]
    public EventList<int> Changed { get; } = new();

    public Label Caption { get; private set; } = null!;

    /// <summary>The texts to choose from. Set new ones to change them.</summary>
    [Fill]
    public string[] Options
    {
        get => options;
        set
        {
            options = value;
            Close();
            Value = this.value;
            ShowCaption();
        }
    }

    /// <summary>The chosen index.</summary>
    [Fill]
    public int Value
    {
        get => value;
        set
        {
            var fitting = IsReady ? Math.Clamp(value, 0, Math.Max(0, options.Length - 1)) : value;
            if (this.value == fitting || IsDestroyed)
                return;
            this.value = fitting;
            ShowCaption();
            if (IsReady)
                Changed.Raise(fitting);
        }
    }

    public virtual void PointerClick(PointerEvent pointer)
    {
        // What the opened list does not take itself, such as a click beside its items, comes here too.
        if (!IsUsable || opened.Exists())
            return;
        Open();
        SceneObject.Stage!.Service<PointerSystem>().Cover();
    }

    public void FocusGained()
    {
    }

    public void FocusLost() => Close();

    public bool Take(InputEvent input)
    {
        if (input is not { Kind: InputKind.KeyDown, Key: Key.Escape })
            return false;
        Close();
        return true;
    }

    protected internal override void OnCreated()
    {
        Caption = SceneObject.Children[0].GetComponent<Label>()!;
        list = SceneObject.Children[2];
        list.SetActive(false);
        base.OnCreated();
        value = Math.Clamp(value, 0, Math.Max(0, options.Length - 1));
        ShowCaption();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Close();
    }

    /// <summary>Shows the list, below or above, wherever there is room.</summary>
    private void Open()
    {
        opened = AddArea("Opened", SceneObject);
        var canvas = opened.AddComponent<Canvas>();
        canvas.HasOwnOrder = true;
        canvas.DrawOrder = int.MaxValue;
        AddOutside(opened);
        var shown = list.Copy(opened);
        shown.SetActive(true);
        AddItems(shown.Children[0].Children[0].Children[0]);
        opened.SetLayerBelow(SceneObject.Layer);
        SceneObject.Stage!.LayoutNow();
        FitIn(shown);
        shown.GetComponent<ScrollView>()!.VerticalPosition = options.Length > 1 ? 1 - value / (options.Length - 1f) : 1;
        SceneObject.Stage.Service<Keyboard>().Focus = this;
    }

    private void Close()
    {
        if (!opened.Exists())
            return;
        SceneObject.Stage!.Service<PointerSystem>().Leave(opened);
        opened.Destroy();
        opened = null;
        var keyboard = SceneObject.Stage!.Service<Keyboard>();
        if (ReferenceEquals(keyboard.Focus, this))
            keyboard.Focus = null;
    }

    private static SceneObject AddArea(string name, SceneObject parent)
    {
        var area = new SceneObject(name, parent);
        area.Transform.IsRect = true;
        area.Transform.AnchorMin = Vector2.Zero;
        area.Transform.AnchorMax = Vector2.One;
        return area;
    }

    /// <summary>Takes the click that closes the list, so that it does nothing else.</summary>
    private void AddOutside(SceneObject behind)
    {
        var outside = AddArea("Outside", behind);
        outside.Transform.SizeDelta = new Vector2(100000);
        outside.AddComponent<TouchArea>();
        outside.AddComponent<Button>().Clicked.Add(Close);
    }

    /// <summary>Puts one toggle for each option in the place of the one that they are copied from.</summary>
    private void AddItems(SceneObject item)
    {
        for (var i = 0; i < options.Length; i++)
        {
            var index = i;
            var row = item.Copy(item.Parent);
            row.Name = options[i];
            row.Children[2].GetComponent<Label>()!.Text = options[i];
            var toggle = row.GetComponent<Toggle>()!;
            toggle.IsOn = i == value;
            toggle.Clicked.Add(() => Choose(index));
        }

        item.Destroy();
    }

    private void Choose(int index)
    {
        Close();
        Value = index;
    }

    /// <summary>Makes the list no longer than its items, and moves it above the control where it would leave the canvas.</summary>
    private void FitIn(SceneObject list)
    {
        var viewport = list.Children[0].Transform;
        var content = list.Children[0].Children[0].Transform;
        var transform = list.Transform;
        var surplus = viewport.Rect.Height - content.Rect.Height;
        if (surplus > 0)
            transform.SetSize(transform.Rect.Size - new Vector2(0, surplus));
        var room = SceneObject.GetComponentAbove<Canvas>()!.Transform;
        var lowest = room.ToLocal(transform.ToWorld(new Vector3(transform.Rect.Min, 0))).Y;
        var above = opened!.Transform.Rect.Top - (transform.LocalPosition.Y + transform.Rect.Y);
        var highest = room.ToLocal(transform.ToWorld(new Vector3(0, transform.Rect.Top + above, 0))).Y;
        if (lowest < room.Rect.Y && highest <= room.Rect.Top)
            transform.AnchoredPosition += new Vector2(0, above);
    }

    private void ShowCaption()
    {
        if (IsReady)
            Caption.Text = value < options.Length ? options[value] : "";
    }
}
