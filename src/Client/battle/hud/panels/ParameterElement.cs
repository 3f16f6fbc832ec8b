using Brannock.UI;
using Engine;

namespace Game.Battle;

/// <summary>One value of a <see cref="ParameterGroup"/>.</summary>
public sealed class ParameterElement : UIBase
{
    [Fill] private Label paramText;

    public void SetText(string text)
    {
        Show(true);
        paramText.Text = text;
    }
}
