using Engine;

/// <summary>A server in a list, of which one is in use.</summary>
public sealed class DevServerEntry : Component
{
    [Fill]
    private Button UseButton;

    [Fill]
    private Label EntryNameText;

    public string EntryName
    {
        get => EntryNameText.Text;
        set => EntryNameText.Text = value;
    }

    public bool IsToggled { get; private set; }

    public void SetToggled(bool value)
    {
        IsToggled = value;
        UseButton.NormalColor = UseButton.PressedColor = value ? new Color(0, 1, 0) : Color.White;
    }
}
