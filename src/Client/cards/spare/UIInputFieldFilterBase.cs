using Engine;

namespace Game.CardFilter;

/// <summary>A group whose range the player types.</summary>
public abstract class UIInputFieldFilterBase : UIFilterBase
{
    [Fill]
    public InputField Min, Max;

    [Fill]
    protected int minLimit, maxLimit;
}
