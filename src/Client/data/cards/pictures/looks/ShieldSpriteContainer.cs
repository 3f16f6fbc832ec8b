using Engine;

namespace Game.Cards;

public class ShieldSpriteContainer : Component
{
    /// <summary>Gives every frame its shape; the frame's material brings the picture.</summary>
    [Fill]
    public Sprite? DefaultFrame;

    /// <summary>The same shape for starters' printings, which pictures know by it.</summary>
    [Fill]
    public Sprite? StarterFrame;

    /// <summary>Shown while the art loads.</summary>
    [Fill]
    public Sprite? LoadingMask;
}
