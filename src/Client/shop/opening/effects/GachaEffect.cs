using Brannock.Effect;

/// <summary>An effect that goes on until it is told to end.</summary>
public class GachaEffect : EffectUnitBase
{
    private bool isEnd;

    public override bool IsEffectEnd => isEnd;

    public override void Play()
    {
        base.Play();
        isEnd = false;
    }

    public void PlayEffe() => Play();

    public void SetIsEnd() => isEnd = true;
}
