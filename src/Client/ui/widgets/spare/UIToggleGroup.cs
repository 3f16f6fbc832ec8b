/*
 * Extends the template copying of UIGroupBase to toggles: the copies land in the inherited objs,
 * and the other methods work on that list, so they reach only toggles created before the call.
 */
using Engine;

namespace Brannock.UI;

/// <summary>Toggles made from one template.</summary>
public class UIToggleGroup : UIGroupBase<ToggleBase>
{
    /// <summary>For whoever makes the toggles.</summary>
    [Fill]
    public ToggleGroup? ToggleGroup { get; set; }

    /// <summary>
    /// Throws while no toggle has been made, as Last does.
    /// </summary>
    public ToggleBase First => objs[0];

    public ToggleBase Last => objs[^1];

    /// <summary>
    /// The copies are bound to the group passed in; the ToggleGroup property is not consulted.
    /// </summary>
    public virtual void CreateObject(int num, ToggleGroup? group, bool isActive)
    {
        for (var i = 0; i < num; i++)
        {
            var toggle = CopyTemplate();
            toggle.SetToggleGroup(group);
            toggle.SetActive(isActive);
            objs.Add(toggle);
        }
    }

    public void EnableAll()
    {
        foreach (var toggle in objs)
            toggle.SetEnable(true);
    }

    public void DisableAll()
    {
        foreach (var toggle in objs)
            toggle.SetDisable(true);
    }

    public void SetToggleGroup(ToggleGroup? group)
    {
        foreach (var toggle in objs)
            toggle.SetToggleGroup(group);
    }

    /// <summary>Tells each change with the place of the toggle among its siblings.</summary>
    public void GetSiblingIndexOnValueChangedCallback(Action<bool, int> callback)
    {
        // The place is read when the value changes, so it follows later reordering, and siblings
        // that are not in objs count too.
        foreach (var toggle in objs)
            toggle.SetValueChangedCallback(value => callback(value, toggle.SiblingIndex));
    }

    public bool AnyTogglesOn() => objs.Exists(toggle => toggle.IsOn);

    /// <inheritdoc cref="ToggleGroupBase.ActiveToggles"/>
    public IEnumerable<ToggleBase> ActiveToggles() => objs.Where(toggle => toggle.IsOn);
}
