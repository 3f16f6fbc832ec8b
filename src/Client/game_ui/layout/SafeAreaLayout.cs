using System.Numerics;
using Engine;

/// <summary>How much of the screen's top and bottom the display hides, in canvas units. A desktop hides nothing; for trials the insets can be simulated.</summary>
public sealed class SafeAreaLayout : Component
{
    private static SafeAreaLayout? instance;

    [Fill]
    private SimulateData simulateData = new();

    public static float InsetTop => IsSimulateMode ? instance!.simulateData.InsetTop : 0;

    public static float InsetBottom => IsSimulateMode ? instance!.simulateData.InsetBottom : 0;

    public static bool IsSimulateMode => instance.Exists() && instance.simulateData.Enabled;

    /// <summary>Lowers a rectangle's top edge; 0 stands for the display's own inset. Each call moves it again.</summary>
    public static void SetTop(Transform? rectTrans, float insetTop)
    {
        if (rectTrans is not null)
            rectTrans.OffsetMax -= new Vector2(0, insetTop == 0 ? InsetTop : insetTop);
    }

    /// <summary>Raises a rectangle's bottom edge; see <see cref="SetTop"/>.</summary>
    public static void SetBottom(Transform? rectTrans, float insetBottom)
    {
        if (rectTrans is not null)
            rectTrans.OffsetMin += new Vector2(0, insetBottom == 0 ? InsetBottom : insetBottom);
    }

    protected override void OnCreated() => instance = this;

    [Fill]
    public class SimulateData
    {
        public bool Enabled { get; set; }

        public float InsetTop { get; set; } = 84.48f;

        public float InsetBottom { get; set; } = 65.28f;
    }
}
