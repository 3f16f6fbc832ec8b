/*
 * Registers the subclass's OpenPage as the click callback in onStart, so an override of onStart
 * must call the base or the click opens nothing.
 */
using Brannock.UI;
using Engine;

/// <summary>A button that opens a web page.</summary>
public abstract class PageButtonBase : ButtonBase
{
    [Fill]
    protected PageAddressMode mode;

    [Fill]
    protected string category = "";

    [Fill]
    protected string pageName = "";

    [Fill]
    protected string fullPath = "";

    /// <summary>
    /// Worked out at each read, so later changes to the mode or its parts count at the next click.
    /// </summary>
    protected string Address => mode == PageAddressMode.Full ? fullPath : GameUtility.WebviewURL.CreateUrl(category, pageName);

    protected override void onStart()
    {
        base.onStart();
        SetClickCallback(OpenPage);
    }

    protected abstract void OpenPage();
}
