using System.Numerics;
using Brannock.Effect;
using Brannock.ObjectPool;
using Engine;

namespace Game.Battle;

/// <summary>A ball of SP over the HUD, which rests or flies. It stays out of the pool until it is closed.</summary>
public class SpEffectBase : EffectUnitBase
{
    private const float FlightSeconds = 0.6f;
    private const float FlightGap = 0.08f;

    /// <summary>How long it stays after the landing.</summary>
    private const float LingerSeconds = 0.5f;

    /// <summary>The resting ball.</summary>
    [Fill]
    private SceneObject ballObject;

    /// <summary>The flying one.</summary>
    [Fill]
    private SceneObject effectObject;

    private Timer? closing;

    public override bool IsEffectEnd => !IsActive;

    /// <summary>Takes a ball from the pool and lays it down.</summary>
    public static SpEffectBase Create(SpEffectBase template, Vector3 position)
    {
        var ball = ObjectPoolManager.Instance!.RequestObject<SpEffectBase>(template);
        ball.SceneObject.SetParent(EffectManager.Root.SceneObject);
        ball.Setup();
        ball.HideEffect();
        ball.Transform.Position = position;
        return ball;
    }

    /// <summary>Lets balls fly from where they are, the last one first.</summary>
    public static Sequence FlyInTurn(IEnumerable<SpEffectBase> balls, Vector3 target)
    {
        var flights = new Sequence();
        foreach (var ball in balls)
            flights.At(0, ball.GetTweener(ball.Transform.Position, target, FlightSeconds)).WaitFirst(FlightGap);
        return flights;
    }

    public void Setup()
    {
        SceneObject.SetActive(true);
        ballObject.SetActive(true);
    }

    /// <summary>In flight it is seen over the HUD.</summary>
    public void ShowEffect()
    {
        effectObject.SetLayerBelow(UIEffectManager.LAYER_NAME);
        effectObject.SetActive(true);
    }

    public void HideEffect() => effectObject.SetActive(false);

    public virtual void Close()
    {
        closing?.Dispose();
        InitializeReleased();
    }

    /// <summary>A flight in an arc, after which the ball closes by itself.</summary>
    public virtual Tween GetTweener(Vector3 startPos, Vector3 endPos, float duration) => Fly(startPos, endPos, duration).OnEnd(() => ballObject.SetActive(true));

    protected Tween Fly(Vector3 start, Vector3 end, float duration)
    {
        ShowEffect();
        ballObject.SetActive(false);
        Transform.Position = start;
        return Transform.MoveThrough([(start + end) / 2 + Vector3.UnitY, end], duration).Eased(Ease.SineOut).OnEnd(() =>
        {
            HideEffect();
            closing = Timer.After(LingerSeconds, Close, this);
        });
    }
}
