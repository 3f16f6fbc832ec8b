namespace Brannock.Effect;

/// <summary>An effect that lasts until it is told to end.</summary>
public class EffectUnitFlag : EffectUnitBase
{
    private bool isEndTime;

    public override bool IsEffectEnd => isEndTime;

    public override void Play()
    {
        base.Play();
        isEndTime = false;
    }

    public void End() => isEndTime = true;
}
