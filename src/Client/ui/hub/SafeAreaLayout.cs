using System.Numerics;
using Engine;

/// <summary>
/// How much of the canvas's top and bottom the display hides, in canvas units; measured once, on an object as large as the canvas.
/// For trials the insets can be simulated.
/// </summary>
public sealed class SafeAreaLayout : Component
{
    private static SafeAreaLayout? instance;

    [Fill]
    private SimulateData simulateData = new();

    public static float InsetTop { get; private set; }

    public static float InsetBottom { get; private set; }

    public static float GameHeight { get; private set; }

    public static float GameWidth { get; private set; }

    public static bool IsSimulateMode => instance.Exists() && instance.simulateData.Enabled;

    /// <summary>Lowers a rectangle's top edge; 0 stands for the display's own inset. Each call moves it again.</summary>
    public static void SetTop(Transform? rectTrans, float insetTop) => rectTrans?.OffsetMax -= Top(insetTop);

    /// <summary>Raises a rectangle's bottom edge; see <see cref="SetTop"/>.</summary>
    public static void SetBottom(Transform? rectTrans, float insetBottom) => rectTrans?.OffsetMin += Bottom(insetBottom);

    /// <summary>Moves a whole rectangle down; see <see cref="SetTop"/>.</summary>
    public static void SetTopPosY(Transform? rectTrans, float insetTop) => rectTrans?.AnchoredPosition -= Top(insetTop);

    /// <summary>Moves a whole rectangle up; see <see cref="SetTop"/>.</summary>
    public static void SetBottomPosY(Transform? rectTrans, float insetBottom) => rectTrans?.AnchoredPosition += Bottom(insetBottom);

    protected override void OnCreated() => instance = this;

    protected override void OnStarted()
    {
        GameHeight = GameUtility.SizeHeight(SceneObject);
        GameWidth = GameUtility.SizeWidth(SceneObject);
        var safe = Display.Current.SafeArea;
        var scale = (safe.Y + safe.Top) / GameHeight;
        InsetTop = simulateData.Enabled ? simulateData.InsetTop : (Display.Current.Height - safe.Top) / scale;
        InsetBottom = simulateData.Enabled ? simulateData.InsetBottom : safe.Y / scale;
    }

    private static Vector2 Top(float inset) => new(0, inset == 0 ? InsetTop : inset);

    private static Vector2 Bottom(float inset) => new(0, inset == 0 ? InsetBottom : inset);

    [Fill]
    public class SimulateData
    {
        public bool Enabled { get; set; }

        public float InsetTop { get; set; } = 84.48f;

        public float InsetBottom { get; set; } = 65.28f;
    }
}
