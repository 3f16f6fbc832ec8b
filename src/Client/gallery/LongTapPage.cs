/*
 * Registers a listener when the page starts, which writes the name of the held object into a
 * label.
 */
using Engine;
using Game.UI;

namespace Brannock.Gallery;

/// <summary>Says which thing was held.</summary>
public sealed class LongTapPage : GalleryPage
{
    [Fill]
    private GameLongTap longTap;

    [Fill]
    private Label heldText;

    protected override void OnStarted() => longTap.AddEventListener(result => heldText.Text = result.Hit.Object.Name);
}
