using Brannock.UI;
using Engine;

namespace Game.Cards;

/// <summary>A toggle with other words for on than for off.</summary>
public class OnOffTextToggle : ToggleBase
{
    [Fill]
    public Label TextOn, TextOff;

    protected override void onStart() => onValueChanged(IsOn);

    protected override void onValueChanged(bool value)
    {
        TextOn.SceneObject.SetActive(value);
        TextOff.SceneObject.SetActive(!value);
    }
}
