using Engine;

namespace Brannock.UI;

/// <summary>Keeps a control's switches apart for each <see cref="UIMode"/>, so that a mode can be entered and left without losing them.</summary>
public sealed class UIModeController
{
    private readonly Dictionary<UIMode, UIModeData> modeDict = [];
    private readonly Control selectableObject;

    /// <param name="selectable">The control; its present state becomes that of the mode.</param>
    /// <param name="mode">The mode to begin with.</param>
    public UIModeController(Control selectable, UIMode mode)
    {
        selectableObject = selectable;
        Mode = mode;
        modeDict.Add(mode, new UIModeData(selectable));
    }

    public UIMode Mode { get; private set; }

    public void AddMode(UIMode mode, bool enabled, bool interactable)
    {
        if (modeDict.ContainsKey(mode))
            GameLog.ErrorOutput($"[ButtonBase] 指定されたモードがすでに存在します mode={mode}");
        modeDict.Add(mode, new UIModeData(enabled, interactable));
    }

    public UIModeData? GetModeData(UIMode mode)
    {
        if (modeDict.TryGetValue(mode, out var data))
            return data;
        GameLog.ErrorOutput($"[ButtonBase] 指定されたモードが存在しません mode={mode}");
        return null;
    }

    public UIModeData? CurrentModeData() => GetModeData(Mode);

    /// <summary>Goes to another mode; <see cref="Update"/> shows it.</summary>
    public void ChangeMode(UIMode mode)
    {
        if (GetModeData(mode) is not null)
            Mode = mode;
    }

    /// <summary>Switches the control as its present mode says.</summary>
    public void Update()
    {
        if (!selectableObject.Exists() || CurrentModeData() is not { } data)
            return;
        selectableObject.Enabled = data.Enabled;
        selectableObject.Interactable = data.Interactable;
    }
}
