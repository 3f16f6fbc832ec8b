/*
 * Loads the sprite by the toggle's ID instead of calling the base Setup, so the toggle must have
 * its ID beforehand.
 */
using Brannock.UI;

namespace Game.CardFilter;

/// <summary>Names an expansion by its mark.</summary>
public sealed class ExpansionToggleDisplayFilter : ToggleDisplayFilter
{
    public override void Setup(ToggleBase toggle)
    {
        GameUtility.LoadExpansionSprite(((ToggleFilter)toggle).ID, SetSprite);
        SetObservable(toggle);
    }
}
