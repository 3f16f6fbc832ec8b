using System.Numerics;
using Engine;

/// <summary>Keeps the label windows that follow the camera's zoom.</summary>
public sealed class PinchWindowObjectController : Component
{
    private List<PinchWindowController> pinchWindowList = [];

    public List<PinchWindowController> PinchWindowList => pinchWindowList;

    /// <summary>-1 while none is open.</summary>
    public int OpenWindowNo { get; set; } = -1;

    public Vector3 OriginScale { get; set; }

    public void AddList(SceneObject obj) => pinchWindowList.Add(obj.GetComponent<PinchWindowController>()!);

    /// <summary>Writes into a window, which takes the size of the text; nothing where there is none of that index.</summary>
    public void SetText(int index, string text)
    {
        if (index < 0 || index >= pinchWindowList.Count)
            return;
        var window = pinchWindowList[index];
        window.SetText(text);
        window.AdjustText();
        window.AdjustBackground();
    }

    public void Erase()
    {
        foreach (var window in pinchWindowList)
            window.SceneObject.Destroy();
        OpenWindowNo = -1;
        pinchWindowList = [];
    }
}
