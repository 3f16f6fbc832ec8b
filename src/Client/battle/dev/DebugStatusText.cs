using Engine;

namespace Game.Battle;

/// <summary>Writes place, HP and order of action on the unit of its object, for developers alone.</summary>
public sealed class DebugStatusText : Component
{
    [Fill]
    private Label StatusText;

    private Label? shown;

    protected override void OnStarted()
    {
        if (!DevUtil.IsDeveloper)
            return;
        var canvas = GetComponentBelow<Canvas>(true)!.SceneObject;
        shown = (Label)StatusText.CopyObject(canvas);
        canvas.SetActive(true);
    }

    protected override void OnUpdated()
    {
        if (shown.Exists() && GetComponent<Unit>() is { } unit)
            shown.Text = unit.GetStatusString(unit);
    }
}
