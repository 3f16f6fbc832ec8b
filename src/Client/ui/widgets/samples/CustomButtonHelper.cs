/*
 * Logs its clicks and applies an optional sprite and caption in onSetup, after the base's own
 * setup; without a CustomButton on the same object, onAwake skips the base's start.
 */
using Brannock.UI;
using Engine;

namespace Brannock.CustomUI;

/// <summary>A sample of a button with a click of its own, which makes no sound.</summary>
public class CustomButtonHelper : ButtonBase
{
    [Fill]
    public Sprite? ButtonImage { get; set; }

    [Fill]
    public string? ButtonName { get; set; }

    protected override void onAwake()
    {
        if (Companion.Finds<CustomButton>(this, nameof(CustomButtonHelper)))
            base.onAwake();
    }

    protected override void onSetup()
    {
        base.onSetup();
        // A null image or an empty name leaves what the base's setup has put there.
        if (ButtonImage is not null)
            SetSprite(ButtonImage, Material);
        if (!string.IsNullOrEmpty(ButtonName))
            SetText(ButtonName);
    }

    protected override void onSetupOnce()
    {
        base.onSetupOnce();
        SetClickCallback(() => Log.Info("[CustomButtonHelper]: clickCallbackSample"), false);
    }

    /// <summary>
    /// Does not call the base's onClick, so this handler only logs.
    /// </summary>
    protected override void onClick() => Log.Info("[CustomButtonHelper]: onClick");
}
