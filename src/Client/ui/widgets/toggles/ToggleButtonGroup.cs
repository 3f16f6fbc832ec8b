using Engine;

namespace Brannock.UI;

/// <summary>A row of as many toggle buttons as are asked for, one of which is on.</summary>
public class ToggleButtonGroup : Component
{
    private readonly List<ToggleButtonBase> buttons = [];

    [Fill]
    private ToggleButtonBase toggleButton;

    /// <summary>Where the buttons go; to the group's own object without it.</summary>
    [Fill]
    public Transform? ButtonTransform { get; set; }

    public void Initialize(int num, int startIndex)
    {
        if (num <= 0)
            return;
        CreateButtons(num);
        SetOn(startIndex, true, true);
    }

    /// <summary>Makes or removes buttons at the end until there are so many.</summary>
    public void OnRefresh(int num)
    {
        if (buttons.Count < num)
            CreateButtons(num - buttons.Count);
        else
            DestroyButtons(buttons.Count - num);
    }

    /// <inheritdoc cref="ToggleButtonBase.SetOn"/>
    public void SetOn(int index, bool value, bool forceUpdate)
    {
        if (index >= 0 && index < buttons.Count)
            buttons[index].SetOn(value, forceUpdate);
        else
            Log.Error($"[ToggleButtonGroup]: Indexが不正です. (index:{index})");
    }

    public void InvokeValueChangeEvent(int index, bool value) => buttons[index].InvokeValueChangeEvent(value);

    private void CreateButtons(int num)
    {
        var parent = ButtonTransform?.SceneObject ?? SceneObject;
        var group = parent.GetComponent<ToggleGroup>() ?? parent.AddComponent<ToggleGroup>();
        for (var i = 0; i < num; i++)
        {
            var button = (ToggleButtonBase)toggleButton.CopyObject(parent);
            button.SetActive(true);
            button.SetGroup(group);
            buttons.Add(button);
        }
    }

    private void DestroyButtons(int num)
    {
        for (var i = 0; i < num && buttons.Count > 0; i++)
        {
            var last = buttons[^1];
            buttons.RemoveAt(buttons.Count - 1);
            if (last.Exists())
                last.SceneObject.Destroy();
        }
    }
}
