using System.Numerics;

namespace Engine;

/// <summary>
/// Shows one of several texts and opens a list to choose another one. By default the first child is the caption and the third the list:
/// viewport, in it the content, in it the item that is copied for every option, whose third child is its label.
/// </summary>
public class DropDown : Control, IPointerClickHandler, IKeyboardHandler
{
    private string[] options = [];
    private int value;
    private Label? caption;
    private SceneObject? opened;

    /// <summary>Tells each change of the chosen index, whoever made it.</summary>
    [Fill]
    public EventList<int> Changed { get; } = new();

    [Fill]
    public Label? Caption
    {
        get => caption;
        set
        {
            caption = value;
            ShowCaption();
        }
    }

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

    public bool IsOpen => opened.Exists();

    /// <summary>Shows the list, below or above, wherever there is room.</summary>
    public void Open()
    {
        if (IsOpen || !IsRunning || !List.Exists())
            return;
        opened = AddArea("Opened", SceneObject);
        var canvas = opened.AddComponent<Canvas>();
        canvas.HasOwnOrder = true;
        canvas.DrawOrder = int.MaxValue;
        AddOutside(opened);
        var list = List.Copy(opened);
        list.SetActive(true);
        AddItems(list);
        opened.SetLayerBelow(SceneObject.Layer);
        var scroll = list.GetComponent<ScrollView>() ?? list.AddComponent<ScrollView>();
        SceneObject.Stage!.LayoutNow();
        FitIn(list);
        scroll.VerticalPosition = options.Length > 1 ? 1 - value / (options.Length - 1f) : 1;
        SceneObject.Stage.Service<Keyboard>().Focus = this;
    }

    public void Close()
    {
        if (!IsOpen)
            return;
        SceneObject.Stage!.Service<PointerSystem>().Leave(opened!);
        opened!.Destroy();
        opened = null;
        var keyboard = SceneObject.Stage!.Service<Keyboard>();
        if (ReferenceEquals(keyboard.Focus, this))
            keyboard.Focus = null;
    }

    public virtual void PointerClick(PointerEvent pointer)
    {
        if (!IsUsable)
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
        caption ??= Part(0)?.GetComponent<Label>();
        List ??= Part(2);
        ItemLabel ??= Part(2, 0, 0, 0, 2)?.GetComponent<Label>();
        List?.SetActive(false);
        base.OnCreated();
        value = Math.Clamp(value, 0, Math.Max(0, options.Length - 1));
        ShowCaption();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Close();
    }

    private static SceneObject AddArea(string name, SceneObject parent)
    {
        var area = new SceneObject(name, parent);
        area.Transform.IsRect = true;
        area.Transform.AnchorMin = Vector2.Zero;
        area.Transform.AnchorMax = Vector2.One;
        return area;
    }

    /// <summary>What stands at the same place in a copy.</summary>
    private static SceneObject Counterpart(SceneObject part, SceneObject original, SceneObject copy) =>
        ReferenceEquals(part, original) ? copy : Counterpart(part.Parent!, original, copy).Children[part.SiblingIndex];

    /// <summary>Takes the click that closes the list, so that it does nothing else.</summary>
    private void AddOutside(SceneObject behind)
    {
        var outside = AddArea("Outside", behind);
        outside.Transform.SizeDelta = new Vector2(100000);
        outside.AddComponent<TouchArea>();
        outside.AddComponent<Button>().Clicked.Add(Close);
    }

    private void AddItems(SceneObject list)
    {
        var item = list.Children[0].Children[0].Children[0];
        var content = item.Parent!;
        if (content.GetComponent<LayoutGroup>() is null)
        {
            content.AddComponent<VerticalGroup>();
            content.AddComponent<SizeFitter>().Vertical = FitMode.Preferred;
        }

        var originalItem = List!.Children[0].Children[0].Children[0];
        for (var i = 0; i < options.Length; i++)
        {
            var row = item.Copy(content);
            row.Name = options[i];
            row.SetActive(true);
            if (ItemLabel.Exists() && Counterpart(ItemLabel.SceneObject, originalItem, row).GetComponent<Label>() is { } label)
                label.Text = options[i];
            ChooseByClick(row, i);
        }

        item.Destroy();
    }

    private void ChooseByClick(SceneObject row, int index)
    {
        if (row.GetComponent<Toggle>() is { } toggle)
        {
            toggle.IsOn = index == value;
            toggle.Changed.Add(_ => Choose(index));
        }
        else
        {
            (row.GetComponent<Button>() ?? row.AddComponent<Button>()).Clicked.Add(() => Choose(index));
        }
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
        var room = SceneObject.GetComponentAbove<Canvas>()?.Transform;
        if (room is not null)
        {
            var lowest = room.ToLocal(transform.ToWorld(new Vector3(transform.Rect.Min, 0))).Y;
            var above = opened!.Transform.Rect.Top - (transform.LocalPosition.Y + transform.Rect.Y);
            var highest = room.ToLocal(transform.ToWorld(new Vector3(0, transform.Rect.Top + above, 0))).Y;
            if (lowest < room.Rect.Y && highest <= room.Rect.Top)
                transform.AnchoredPosition += new Vector2(0, above);
        }
    }

    private void ShowCaption()
    {
        if (IsReady && caption.Exists())
            caption.Text = value < options.Length ? options[value] : "";
    }
}
