using Brannock.Effect;
using Engine;

/// <summary>An effect that ends with the last of its particles.</summary>
public class EffectUnitParticle : EffectUnitBase
{
    private bool isPlayed;

    /// <summary>Those below it count too.</summary>
    [Fill]
    public Particles? particle { get; set; }

    public override bool IsEffectEnd => isPlayed && !(particle.Exists() && particle.IsAlive);

    public override void Play()
    {
        base.Play();
        isPlayed = true;
    }
}
