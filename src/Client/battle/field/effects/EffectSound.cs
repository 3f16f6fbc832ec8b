using Brannock.Sound;
using Engine;

namespace Game.Battle;

/// <summary>Sounds whenever its object is switched on, so that an effect or an animation can be heard without code of its own.</summary>
public sealed class EffectSound : Component
{
    [Fill(Names = "sound")]
    private string seName = "";

    private bool isDue;

    // The pool switches a new copy on and off again before it plays.
    protected override void OnEnabled() => isDue = true;

    protected override void OnUpdated()
    {
        if (!isDue)
            return;
        isDue = false;
        SoundManager.Instance?.PlaySE(seName);
    }
}
