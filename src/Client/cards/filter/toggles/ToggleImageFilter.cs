using Engine;

namespace Game.CardFilter;

/// <summary>A choice that is a picture, dim while it is off.</summary>
public sealed class ToggleImageFilter : ToggleFilter
{
    [Fill]
    private Color disabledColor = new(0.3f, 0.3f, 0.3f);

    [Fill]
    private Color enabledColor = Color.White;

    public override ToggleFilterType Type => ToggleFilterType.Image;

    protected override void onInitialize() => onValueChanged(false);

    protected override void onValueChanged(bool value) => (FilterImage ?? TargetGraphic)?.Color = value ? enabledColor : disabledColor;
}
