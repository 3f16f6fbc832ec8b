using System.Numerics;
using Engine;

namespace Brannock.WebviewManagement;

/// <summary>How web pages are shown.</summary>
[Fill]
public class WebViewSettings
{
    /// <summary>What the player closes a page with.</summary>
    public enum ControlType
    {
        None = 0,
        CloseButton = 1,

        /// <summary>The same here: the button that closes leads back through all pages.</summary>
        ToolBar = 2,
    }

    /// <summary>Whether the player may close the page themselves.</summary>
    public bool CanHide { get; set; } = true;

    /// <summary>Whether the page gives way when it is scrolled past its ends.</summary>
    public bool CanBounce { get; set; } = true;

    /// <summary>Whether a page shows by itself when it has loaded.</summary>
    public bool AutoShowOnLoadFinish { get; set; }

    public bool ShowSpinnerOnLoad { get; set; }

    /// <summary>Pages always fit the width here.</summary>
    public bool ScalesPageToFit { get; set; }

    public Color BackgroundColor { get; set; } = Color.White;

    /// <summary>Kept for those who ask; pages always fill the screen.</summary>
    public Vector2 ScreenSize { get; set; } = new(-1);

    public ControlType ToolBar { get; set; } = ControlType.CloseButton;

    public static WebViewSettings GetDefaultWebViewSettings() => new();

    public void SetBackgroundColor(float r, float g, float b, float a) => BackgroundColor = new Color(r, g, b, a);

    public void SetScreenSize(float x, float y) => ScreenSize = new Vector2(x, y);

    public void SetToolBar(ControlType type) => ToolBar = type;
}
