using System.Numerics;
using Engine;
using R3;

namespace Game.Battle;

/// <summary>A player's SP as balls: a blue one for each point, a yellow one for each ten.</summary>
public sealed class SpBallController : Component
{
    private const int MAX_SP_NUM = 10;
    private const int MaxYellowBalls = 4;

    [Fill] private SpBallEffect SpBlue, SpYellow;
    [Fill] private Transform blueParent, yellowParent;

    /// <summary>Where unlit balls wait.</summary>
    [Fill] private Transform tempParent;
    [Fill] private Animator SpEffect;

    private Row blue, yellow;
    private int prevSp;

    /// <summary>Whether newly lit balls fade in.</summary>
    public bool IsFade { get; set; } = true;

    public void Initialize(IBattlePlayer player) => player.SP.Subscribe(Show).AddTo(this);

    /// <summary>Where SP fly from and to: the ball that was lit last.</summary>
    public Vector3 NextSpPosition() => (blue.Last ?? yellow.Last)?.Transform.Position ?? blueParent.Position;

    /// <summary>Makes a change of SP whose balls appear at once, as a flight shows it already.</summary>
    public void WithoutFade(Action change)
    {
        IsFade = false;
        change();
        IsFade = true;
    }

    protected override void OnCreated()
    {
        blue = new Row(SpBlue, blueParent, tempParent);
        yellow = new Row(SpYellow, yellowParent, tempParent);
    }

    private void Show(int sp)
    {
        var (tens, ones) = Math.DivRem(Math.Max(sp, 0), MAX_SP_NUM);
        blue.Light(ones, IsFade);
        yellow.Light(Math.Min(tens, MaxYellowBalls), IsFade);
        if (sp == prevSp)
            return;
        var isGain = sp > prevSp;
        prevSp = sp;
        SpEffect.SetTrigger(isGain ? "AddSp" : "SubSp");
        if (BattleManager.Instance is not { Initialized: true })
            return;
        if (isGain)
            SoundUtils.PlaySE.Sp();
        else
            SoundUtils.PlaySE.SubSp();
    }

    /// <summary>The balls of one colour; the first ones are lit.</summary>
    private sealed class Row(SpBallEffect template, Transform parent, Transform idleParent)
    {
        private readonly SpBallEffect[] balls = [.. Enumerable.Range(0, MAX_SP_NUM).Select(_ => GameUtility.MakeClone(template, idleParent)!)];
        private int lit;

        public SpBallEffect? Last => lit > 0 ? balls[lit - 1] : null;

        public void Light(int count, bool fade)
        {
            for (; lit < count; lit++)
            {
                balls[lit].SceneObject.SetParent(parent.SceneObject);
                balls[lit].SceneObject.SiblingIndex = lit;
                balls[lit].Show(fade);
            }

            while (lit > count)
            {
                var ball = balls[--lit];
                ball.FadeOut(() =>
                {
                    ball.Hide();
                    ball.SceneObject.SetParent(idleParent.SceneObject);
                });
            }

            Layout.ForceNow(parent.SceneObject);
        }
    }
}
