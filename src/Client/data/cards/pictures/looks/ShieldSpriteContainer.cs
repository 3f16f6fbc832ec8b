using Engine;

namespace Game.Cards;

public class ShieldSpriteContainer : Component
{
    /// <summary>Gives every frame its shape; the frame's material brings the picture.</summary>
    [Fill]
    public Sprite? DefaultFrame;

    /// <summary>Shown while the art loads.</summary>
    [Fill]
    public Sprite? LoadingMask;
}
