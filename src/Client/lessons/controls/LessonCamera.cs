using Engine;

namespace Game.Instruction;

/// <summary>Draws what a lesson lights up in front of the whole UI, but steps behind it while an error dialog is open.</summary>
public sealed class LessonCamera : Component
{
    [Fill] private Camera camera;
    [Fill] private int frontOrder, backOrder;

    protected override void OnUpdated() => camera.DrawOrder = UIManager.Instance?.FrontDialogManager?.ActiveScreen is null ? frontOrder : backOrder;
}
