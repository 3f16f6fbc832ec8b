/*
 * Fills a drop-down from MenuList during setup and logs value changes; the base's onAwake runs
 * only if a CustomDropDown stands on the same object.
 */
using Brannock.UI;
using Engine;

namespace Brannock.CustomUI;

/// <summary>A sample of a drop-down list with options of its own.</summary>
public class CustomDropDownHelper : DropDownBase
{
    [Fill]
    public List<string> MenuList { get; set; } = [];

    protected override void onAwake()
    {
        if (Companion.Finds<CustomDropDown>(this, nameof(CustomDropDownHelper)))
            base.onAwake();
    }

    protected override void onSetup()
    {
        base.onSetup();
        // The defaults go into MenuList itself, so a second setup finds three entries and adds
        // none.
        if (MenuList.Count == 0)
            MenuList.AddRange(["Option A", "Option B", "Option C"]);
        SetOptionData(MenuList);
    }

    protected override void onValueChanged(int value)
    {
        Log.Info("[DropDownHelper]: ValueChanged");
        Log.Info($"{value}");
    }
}
